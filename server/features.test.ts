import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'

const folder = join(import.meta.dirname, 'features')
const features = readdirSync(folder)

/** The features from which this one imports more than tables, which refer to each other by nature, and the library of crops. */
function neededBy(feature: string): string[] {
  const files = readdirSync(join(folder, feature), { recursive: true, encoding: 'utf8' })
  const ours = files.filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
  const code = ours.map((file) => readFileSync(join(folder, feature, file), 'utf8')).join('')
  return features.filter((other) => other !== feature && new RegExp(` '(../)+${other}/(?!tables'|crops/)`).test(code))
}

test('features of the servers never need each other in a circle', () => {
  const circle = new Map(features.map((feature) => [feature, neededBy(feature)]))
  // A feature that needs none of those that are left is in no circle.
  features.forEach(() => {
    for (const [feature, needs] of circle) if (!needs.some((other) => circle.has(other))) circle.delete(feature)
  })
  expect(Object.fromEntries(circle)).toEqual({})
})
