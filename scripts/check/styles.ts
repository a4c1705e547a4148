import { readdirSync, readFileSync } from 'node:fs'
import data from '@mdn/browser-compat-data'
import postcss, { type ChildNode, type Declaration, type Plugin } from 'postcss'
import { olderStyles } from '../olderStyles'
import { isLate } from './late'

const { properties, types, selectors, 'at-rules': atRules } = data.css

/** Without them a page looks or scrolls a bit worse. */
const dispensable = /^(accent-color|contain|content-visibility|overscroll-|resize|scroll-behavior|scrollbar-|text-)/

/** Tells of styles that one of the oldest browsers doesn't know, unless the build translates them. */
export function findLateStyles() {
  const names = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((name) => /\.(vue|css)$/.test(name))
  return ['index.html', ...names.map((name) => `src/${name}`)].flatMap((file) => {
    const text = readFileSync(file, 'utf8')
    if (file.endsWith('.css')) return findIn(text, file, olderStyles)
    /** Blank lines leave each piece where it stands in its file. */
    const pieces = (pattern: RegExp) =>
      [...text.matchAll(pattern)].map(({ index, 1: piece = '' }) => [text.slice(0, index).replace(/.+/g, ''), piece])
    return [
      ...pieces(/<style.*?>(.*?)<\/style>/gs).flatMap(([above, sheet]) =>
        findIn(`${above}${sheet}`, file, olderStyles),
      ),
      ...pieces(/:style="{(.*?)}"/gs).flatMap(([above, style = '']) => findIn(`${above}x {${sheetFrom(style)}}`, file)),
    ]
  })
}

/** Names of the styles that an element is given in a template, in the words of a style sheet. */
const sheetFrom = (style: string) =>
  [...style.matchAll(/(\w+):/g)].map(([, name = '']) => `${name.replace(/[A-Z]/g, '-$&').toLowerCase()}: 0`).join(';')

function findIn(sheet: string, file: string, ...translated: Plugin[]) {
  const faults: string[] = []
  postcss(translated)
    .process(sheet, { from: file })
    .root.walk((node) => {
      const words = lateWords(node).join(', ')
      if (words) faults.push(`${file}:${node.source?.start?.line} Chrome 80 or iOS 15 doesn't know ${words}. ${advice}`)
    })
  return faults
}

const advice = 'Use another, or give the same property before it a value for them'

function lateWords(node: ChildNode): string[] {
  if (node.type === 'atrule') return isLate(atRules![node.name]?.__compat) ? [`@${node.name}`] : []
  if (node.type === 'decl') return hasFallback(node) ? [] : lateInDeclaration(node)
  if (node.type !== 'rule') return []
  // The build translates ":is", and the names of browsers of their own begin with "-".
  const names = [...node.selector.matchAll(/::?(?!is\b|-)([\w-]+)/g)]
  return names.filter(([, name]) => isLate(selectors![name!]?.__compat)).map(([name]) => name)
}

function hasFallback(declaration: Declaration) {
  const before = declaration.prev()
  return before?.type === 'decl' && [declaration.prop, `--${declaration.prop}`].includes(before.prop)
}

function lateInDeclaration({ prop, value }: Declaration) {
  if (dispensable.test(prop)) return []
  const property = properties![prop]
  const isLateWord = (word: string) => isLate(property?.[word]?.__compat)
  const isLateFunction = (name: string) => isLate((types![name] ?? types!.color![name])?.__compat)
  return [
    ...(isLate(property?.__compat) ? [prop] : []),
    ...(value.match(/(?<![\w-])[a-z][a-z-]*(?![\w(-])/g) ?? []).filter(isLateWord),
    ...(value.match(/[a-z][a-z-]*(?=\()/g) ?? []).filter(isLateFunction),
    ...(value.match(/(?<=\d)([dls]v|cq)[a-z]+/g) ?? []),
  ]
}
