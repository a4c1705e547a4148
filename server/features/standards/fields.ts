/*
 * Checks text and numbers from the forms about standards, returning the accepted value or throwing
 * a Refusal that names the field.
 */
import { amount } from '../../fields'
import { Refusal } from '../../refusal'

export function demand(text: string, missing: string, most: number): string {
  if (!text.trim()) throw new Refusal(0, missing)
  return limit(text.trim(), '名称', most)
}

export function limit(text: string, label: string, most: number): string {
  // Counts code points, so an emoji such as 🌱 is one.
  if ([...text].length > most) throw new Refusal(0, `${label}最多${most}个字`)
  return text
}

export function readNumber(text: string, label: string, isWhole = true): number {
  // One refusal serves both amount and the whole-number test.
  const refusal = new Refusal(0, `${label}请填${isWhole ? '整数' : '数字'}`)
  const number = amount(text, { below: 1_000_000, refusal })
  if (isWhole && !Number.isInteger(number)) throw refusal
  return number
}
