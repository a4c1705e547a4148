import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'

/** Tells of imports by which the servers would load Vue, however many files lie in between. */
export function findScreensOnServers(): string[] {
  const files = readdirSync('server', { recursive: true, encoding: 'utf8' }).filter((name) =>
    /(?<!\.test)\.ts$/.test(name),
  )
  return files.flatMap((name) => {
    const way = wayToScreen(`server/${name}`)
    return way ? [`The servers would load a screen: ${way.join(' → ')}`] : []
  })
}

const ways = new Map<string, string[] | undefined>()

/** The files from this one to what draws a screen, such as ["src/…/articles.ts", "vue"]. */
function wayToScreen(file: string): string[] | undefined {
  if (!ways.has(file)) {
    ways.set(file, undefined)
    const way = importsOf(file).map(wayToScreen).find(Boolean)
    if (isScreen(file)) ways.set(file, [file])
    else if (way) ways.set(file, [file, ...way])
  }
  return ways.get(file)
}

const isScreen = (name: string) => /^(vue|vant)(\/|$)|\.vue$/.test(name)

/** What a file loads when it runs, without the types. */
function importsOf(file: string): string[] {
  if (!file.endsWith('.ts')) return []
  const statements = /^(?:import|export)(?! type\b)(?:[^'"]*?\bfrom)? ?'([^']+)'/gm
  return [...readFileSync(file, 'utf8').matchAll(statements)].map(([, name = '']) => {
    if (!/^(@\/|\.)/.test(name)) return name
    const path = name.startsWith('@/') ? join('src', name.slice(2)) : join(dirname(file), name)
    return [`${path}.ts`, `${path}/index.ts`].find((path) => existsSync(path)) ?? path
  })
}
