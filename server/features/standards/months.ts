const read = (months: string) => months.split('-').map(Number) as [first: number, last: number]

/** Whether work that is done in certain months, such as "10-4", is done in this one. */
export function isInMonths(months: string, month: number): boolean {
  if (!months) return true
  const [first, last] = read(months)
  return first <= last ? month >= first && month <= last : month >= first || month <= last
}

export function monthsText(months: string): string {
  const [first, last] = read(months)
  return `${first}月到${first > last ? '次年' : ''}${last}月`
}
