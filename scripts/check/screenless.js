import { existsSync, readFileSync } from 'node:fs'
import { dirname, join, resolve } from 'node:path'

const top = join(import.meta.dirname, '../..')
const isScreen = (name) => /^(vue|vant)(\/|$)|\.vue$/.test(name)

/** What a file imports when it runs, types left out. */
const importsOf = (path) =>
  [...readFileSync(path, 'utf8').matchAll(/^(?:import|export)(?! type\b)(?:[^'"]*?\bfrom)? ?'([^']+)'/gm)].map(
    ([, name]) => name,
  )

function fileOf(name, importer) {
  const path = name.startsWith('@/') ? join(top, 'src', name.slice(2)) : resolve(dirname(importer), name)
  return [path, `${path}.ts`].find((path) => path.endsWith('.ts') && existsSync(path))
}

/** The way from an import to what draws a screen, such as ["../home/articles", "vue"]; undefined if there is none. */
function wayToScreen(name, importer, seen = new Set()) {
  if (isScreen(name)) return [name]
  const file = /^(@\/|\.)/.test(name) && fileOf(name, importer)
  if (!file || seen.has(file)) return undefined
  seen.add(file)
  for (const next of importsOf(file)) {
    const way = wayToScreen(next, file, seen)
    if (way) return [name, ...way]
  }
}

/** An ESLint rule for the servers: what they import from the app must work without a screen, however it gets there. */
export const screenless = {
  create: (context) => ({
    ImportDeclaration({ source, importKind }) {
      const way = importKind !== 'type' && wayToScreen(source.value, context.filename)
      if (way) context.report({ node: source, message: `The servers would load ${way.join(' → ')}` })
    },
  }),
}
