import { expect, test } from 'vitest'
import { startOf, type Amounts } from '../costs'
import { blocks, comparison, results } from './costs'

const start = startOf(blocks)
const figuresOf = (amounts = start) =>
  [...blocks.flatMap(({ rows }) => rows), ...results].flatMap((row) => ('count' in row ? [row.count(amounts)] : []))

test('a box of vegetables costs what all its ways to the market add up to', () => {
  expect(figuresOf()).toEqual(['10.20', '0.32', '3.70', '0.12', '11560.00', '12.84', '0.40', '58.37', '1.82'])
  expect(comparison(start)).toBe('收货价0.60元，流通成本价1.82元，差异1.22元')

  // With nothing in a box or on a truck, or all of it lost, there is nothing to say.
  for (const nothing of [{ weight: 0 }, { boxes: 0 }, { loss: 100 }, { loss: 200 }] as Amounts[]) {
    const amounts = { ...start, ...nothing }
    expect(figuresOf(amounts).at(-1)).toBeUndefined()
    expect(comparison(amounts)).toBe('')
  }
})
