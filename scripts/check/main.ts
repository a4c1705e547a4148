import { proxyCreateProgram, type ServiceScriptReader } from '@volar/typescript'
import { transformDiagnostic } from '@volar/typescript/lib/node/transform'
import { createParsedCommandLine, createVueLanguagePlugin } from '@vue/language-core'
import ts from 'typescript'
import { findLateFunctions } from './functions'
import { findLateStyles } from './styles'

// The types alone are what `vue-tsc` checks. Reading the whole app takes longest, so it is read once for both.
const config = `${process.cwd()}/tsconfig.json`
const reader = { ...ts.sys, onUnRecoverableConfigFileDiagnostic: console.error }
const { options, fileNames } = ts.getParsedCommandLineOfConfigFile(config, {}, reader, undefined, undefined, [
  { extension: 'vue', isMixedContent: true, scriptKind: ts.ScriptKind.Deferred },
])!
let serviceScriptOf: ServiceScriptReader
const createProgram = proxyCreateProgram(ts, ts.createProgram, () => ({
  languagePlugins: [createVueLanguagePlugin(ts, options, createParsedCommandLine(ts, ts.sys, config).vueOptions)],
  setup: (context) => (serviceScriptOf = context.getServiceScript),
}))
const host = ts.createCompilerHost(options)
const program = createProgram({ rootNames: fileNames, options, host })

const faults = [
  ...ts.getPreEmitDiagnostics(program),
  ...findLateFunctions(program).flatMap((fault) => transformDiagnostic(serviceScriptOf, fault, program, true) ?? []),
]
const lateStyles = findLateStyles()
console.error([ts.formatDiagnosticsWithColorAndContext(faults, host), ...lateStyles].join('\n'))
if (faults.length || lateStyles.length) process.exit(1)
