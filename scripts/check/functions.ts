/*
 * Compares the names that built scripts call with browser compatibility data, and returns a
 * message for each name in a script that an oldest browser lacks. The set of late names is worked
 * out once, when the module loads, from the data and from the file of supplied functions. Each
 * script is then parsed and walked to collect what it calls, tests for and defines. A test excuses
 * a name only within its own script, whereas a definition excuses it in all of them.
 */
import { readFileSync } from 'node:fs'
import data, { type Identifier } from '@mdn/browser-compat-data'
import { parseSync } from 'vite'
import { isLate } from './late'

const supplies = 'src/runtime/older/functions.ts'
const advice = `Ask for it with "?.", or add it to ${supplies}.`

interface Node {
  type: string
  start: number
  end: number
  [part: string]: unknown
}

/** Tells of functions that the built app uses, libraries included, although one of the oldest browsers lacks them. */
export function findLateFunctions(scripts: { name: string; code: string }[]): string[] {
  const read = scripts.map((script) => ({ ...script, ...namesIn(script) }))
  // A method that the app defines itself is hardly the browser's of the same name.
  const own = new Set(read.flatMap(({ defined }) => [...defined]))
  return read.flatMap(({ name: file, code, used, tested }) =>
    [...used]
      .filter(([name]) => late.has(name) && !tested.has(lastOf(name)) && !own.has(name.replace(/^\./, '')))
      .map(
        ([name, place]) => `${file}: Chrome 80 or iOS 15 lacks "${name}", as in "${lineAt(code, place)}". ${advice}`,
      ),
  )
}

const lastOf = (name: string) => name.slice(name.lastIndexOf('.') + 1)

/**
 * Starts after the last line break before the place, or at 0 when there is none, and stops 40
 * characters past it, which keeps messages short when a line is long.
 */
const lineAt = (code: string, place: number) =>
  code
    .slice(code.lastIndexOf('\n', place) + 1, place + 40)
    .trim()
    .split('\n')[0]

function namesIn({ name: file, code }: { name: string; code: string }) {
  const used = new Map<string, number>()
  /** What the script looks for before it uses it. */
  const tested = new Set<string>()
  const defined = new Set<string>()
  // Counts the `try` blocks around the current node. Calls inside one aren't recorded, because a
  // failure there is caught; calls in `catch` and `finally` are.
  let tries = 0

  function visit(node: Node, parent: Node, role: string) {
    const name = nameOf(node)
    if (name && isTest(parent, role)) tested.add(lastOf(name))
    else if (name && role === 'callee' && !tries && !used.has(name)) used.set(name, node.start)
    if (/^(Property|MethodDefinition|PropertyDefinition)$/.test(node.type)) defined.add(String((node.key as Node).name))
    // Finds `(?<=a)` and `(?<!a)`, but not a named group such as `(?<year>`. It is recorded even
    // inside `try`, since a browser that can't read a regex literal rejects the whole script
    // before running it.
    if ('regex' in node && /\(\?<[=!]/.test(code.slice(node.start, node.end))) used.set(lookbehind, node.start)
    const isTry = node.type === 'BlockStatement' && parent.type === 'TryStatement' && role === 'block'
    if (isTry) tries++
    // Wrapping and flattening treats a single child and a list of children alike; `isNode` drops
    // the plain values and the nulls.
    for (const [role, part] of Object.entries(node)) {
      for (const child of [part].flat()) if (isNode(child)) visit(child, node, role)
    }
    if (isTry) tries--
  }
  const program = parseSync(file, code).program as unknown as Node
  visit(program, program, '')
  return { used, tested, defined }
}

const isNode = (part: unknown): part is Node => typeof part === 'object' && part !== null && 'type' in part

/** Such as "Object.hasOwn" and "structuredClone", or ".at" where only the running script knows whose it is. */
function nameOf(node: Node): string | undefined {
  if (node.type === 'Identifier') return node.name as string
  if (node.type !== 'MemberExpression' || node.computed) return undefined
  const { name: owner } = node.object as { name?: string }
  const { name: member } = node.property as { name?: string }
  // `Object.hasOwn` keeps a variable called `constructor` or `toString` from passing for a known
  // owner by inheritance.
  return owner && Object.hasOwn(owners, owner) ? `${owner}.${member}` : `.${member}`
}

function isTest({ type, optional, operator }: Node, role: string) {
  if (type === 'IfStatement' || type === 'ConditionalExpression') return role === 'test'
  if (type === 'LogicalExpression') return role === 'left'
  if (type === 'UnaryExpression') return operator === '!' || operator === 'typeof'
  return Boolean(optional) || (type === 'BinaryExpression' && /==/.test(String(operator)))
}

const lookbehind = '(?<='
const owners: Record<string, Identifier> = { ...data.api, ...data.javascript.builtins }
/**
 * Must stay below `lookbehind` and `owners`, which `findLate` reads as soon as it is called.
 */
const late = findLate()

function findLate() {
  const supplied = readFileSync(supplies, 'utf8')
  const late = new Set([lookbehind])
  // Vue's plugins have a method of this name.
  const known = new Set(['.install'])
  for (const [owner, { __compat, ...members }] of Object.entries(owners)) {
    if (isLate(__compat)) late.add(owner)
    for (const [key, member] of Object.entries(members)) {
      const name = key.replace('_static', '')
      // Recognizes a supplied function by its layout: a line indented by exactly two spaces, such
      // as `  at(` or `  get size(`. Another indentation there would make it count as late again.
      const isSupplied = new RegExp(`^  (get )?${name}\\(`, 'm').test(supplied)
      // Where a whole kind of things is late, its name tells.
      const isThere = isSupplied || isLate(__compat) || !isLate(member.__compat)
      const names = isThere ? known : late
      names.add(`.${name}`).add(`${owner}.${name}`)
    }
  }
  // The owner of `.has` can't be told from a script, so one owner that offers it in time clears
  // `.has` for all. The full name with a late owner stays in the set.
  known.forEach((name) => late.delete(name))
  return late
}
