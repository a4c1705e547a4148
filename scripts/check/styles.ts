import { readdirSync, readFileSync } from 'node:fs'
import data from '@mdn/browser-compat-data'
import postcss, { type ChildNode, type Declaration, type Rule } from 'postcss'
import { isLate } from './late'

const { properties, types, selectors, 'at-rules': atRules } = data.css

/** Without them a page looks or scrolls a bit worse. */
const dispensable = /^(accent-color|content-visibility|cursor|overscroll-|resize|scroll-behavior|scrollbar-|text-)/

/** Tells of styles in the built app, libraries included, that one of the oldest browsers doesn't know. */
export function findLateStyles(sheets: { name: string; code: string }[]) {
  return [...sheets, ...boundStyles()].flatMap(({ name, code }) => findIn(code, name))
}

/** Scripts set what stands in `:style`, so it comes into no sheet. */
function boundStyles() {
  const names = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('.vue'))
  return names.flatMap((name) =>
    [...readFileSync(`src/${name}`, 'utf8').matchAll(/:style="{(.*?)}"/gs)].map(([, style = '']) => ({
      name: `src/${name}`,
      code: `x {${sheetFrom(style)}}`,
    })),
  )
}

/** Names of the styles that an element is given in a template, in the words of a style sheet. */
const sheetFrom = (style: string) =>
  [...style.matchAll(/(\w+):/g)].map(([, name = '']) => `${name.replace(/[A-Z]/g, '-$&').toLowerCase()}: 0`).join(';')

function findIn(sheet: string, file: string) {
  const faults: string[] = []
  postcss.parse(sheet).walk((node) => {
    const words = lateWords(node).join(', ')
    const place = String(node.parent?.type === 'rule' ? (node.parent as Rule).selector : node).slice(0, 60)
    if (words) faults.push(`${file}: Chrome 80 or iOS 15 doesn't know ${words}, as in "${place}". ${advice}`)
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

/** To iOS 15, "transparent" is a black that can't be seen: any other colour fades to it by way of grey. */
function turnsGrey(value: string): boolean {
  const fade = /gradient.*(?:#(?!000)\w+|var\(--[\w-]+\))( [^ ,]+)?, ?transparent( [^ ,)]+)?/.exec(value)
  return fade !== null && (fade[1] === undefined || fade[1] !== fade[2])
}

function lateInDeclaration({ prop, value }: Declaration) {
  if (dispensable.test(prop)) return []
  const property = properties![prop]
  const isLateWord = (word: string) => isLate(property?.[word]?.__compat)
  const isLateFunction = (name: string) => isLate((types![name] ?? types!.color![name])?.__compat)
  return [
    ...(turnsGrey(value) ? ['a colour that fades to "transparent"'] : []),
    ...(isLate(property?.__compat) ? [prop] : []),
    ...(value.match(/(?<![\w-])[a-z][a-z-]*(?![\w(-])/g) ?? []).filter(isLateWord),
    ...(value.match(/[a-z][a-z-]*(?=\()/g) ?? []).filter(isLateFunction),
    ...(value.match(/(?<=\d)([dls]v|cq)[a-z]+/g) ?? []),
  ]
}
