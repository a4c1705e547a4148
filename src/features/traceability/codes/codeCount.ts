/** A count of codes in few characters, such as "1.2万". */
export function wanlist(count: number | string): string {
  const number = Number(count)
  if (number >= 10_000) return `${Math.round(number / 1000) / 10}万`
  if (number >= 1000) return `${Math.round(number / 100) / 10}千`
  return String(number)
}
