import data from '@mdn/browser-compat-data'
import ts from 'typescript'
import { isLate } from './late'

/** Tells of functions and properties that the app uses although one of the oldest browsers lacks them. */
export function findLateFunctions(program: ts.Program): ts.Diagnostic[] {
  const checker = program.getTypeChecker()
  const late = lateDeclarations(program, checker)
  const names = new Set([...late].map((declaration) => ts.getNameOfDeclaration(declaration)?.getText()))
  const found: ts.Diagnostic[] = []
  function visit(node: ts.Node) {
    if (ts.isTypeNode(node)) return
    if (ts.isRegularExpressionLiteral(node) && /\(\?<[=!]/.test(node.text)) found.push(faultAt(node, lookbehind))
    if (ts.isIdentifier(node) && names.has(node.text)) {
      const declarations = checker.getSymbolAtLocation(node)?.declarations
      const isMissing = declarations?.some((declaration) => late.has(declaration)) && !isOptional(node)
      if (isMissing) found.push(faultAt(node, `Chrome 80 or iOS 15 lacks "${node.text}". ${advice}`))
    }
    ts.forEachChild(node, visit)
  }
  for (const file of program.getSourceFiles()) {
    if (/\/src\/(?!runtime\/older\/|.*\.test\.ts$)/.test(file.fileName)) visit(file)
  }
  return found
}

function lateDeclarations(program: ts.Program, checker: ts.TypeChecker) {
  const late = new Set<ts.Declaration>()
  const known = new Set<ts.Declaration>()
  const sort = (symbol: ts.Symbol | undefined, isLate: boolean) =>
    symbol?.declarations?.forEach((declaration) => (isLate ? late : known).add(declaration))

  const supplied = suppliedFunctions(program)
  const [anyFile] = program.getSourceFiles()
  for (const owner of checker.getSymbolsInScope(anyFile!, ts.SymbolFlags.Value | ts.SymbolFlags.Type)) {
    const name = owner.name.replace('Readonly', '')
    const { __compat, ...members } = data.api[name] ?? data.javascript.builtins![name] ?? {}
    sort(owner, isLate(__compat))
    // Whoever has got a thing of a late kind has its functions, too.
    if (isLate(__compat)) continue
    const types = [checker.getDeclaredTypeOfSymbol(owner), checker.getTypeOfSymbol(owner)]
    for (const [key, member] of Object.entries(members)) {
      const memberName = key.replace('_static', '')
      const symbol = types.map((type) => type.getProperty(memberName)).find(Boolean)
      sort(symbol, isLate(member.__compat) && !supplied.has(`${name}.${memberName}`))
    }
  }
  // Several kinds of things can share a declaration.
  known.forEach((declaration) => late.delete(declaration))
  return late
}

const supplies = 'src/runtime/older/functions.ts'

/** Such as "Array.at", from `supply(Array.prototype, { at() {} })`. */
function suppliedFunctions(program: ts.Program) {
  const calls = program
    .getSourceFile(supplies)!
    .statements.flatMap((statement) =>
      ts.isExpressionStatement(statement) && ts.isCallExpression(statement.expression) ? [statement.expression] : [],
    )
  return new Set(
    calls.flatMap(({ arguments: [owner, functions] }) =>
      (functions as ts.ObjectLiteralExpression).properties.map(
        ({ name }) => `${owner!.getText().replace('.prototype', '')}.${name!.getText()}`,
      ),
    ),
  )
}

/** Asked for with "?.", it may be missing. */
function isOptional(name: ts.Identifier) {
  const asked = ts.isPropertyAccessExpression(name.parent) ? name.parent : name
  return 'questionDotToken' in asked.parent && Boolean(asked.parent.questionDotToken)
}

const advice = `Where it may be missing, ask for it with "?."; otherwise add it to ${supplies}.`
const lookbehind = 'iOS 15 reads no expression that looks behind itself.'

const faultAt = (node: ts.Node, messageText: string): ts.Diagnostic => ({
  category: ts.DiagnosticCategory.Error,
  code: 0,
  file: node.getSourceFile(),
  start: node.getStart(),
  length: node.getWidth(),
  messageText,
})
