/** Every amount of a table by its name. */
export type Amounts = Record<string, number>

export interface Help {
  title: string
  text: string
}

/** A number that the user sets. */
export interface AmountRow {
  label: string
  name: string
  /** With which the table opens. */
  start: number
  unit: string
  /** By how much one tap changes it; 1, where nothing is said. */
  step?: number
  help?: Help
}

/** Says what the amounts beside it are about, and counts for nothing. */
export interface ChoiceRow {
  label: string
  options: readonly string[]
  chosen: string
}

/** The same for what has no options, such as a place. */
export interface TextRow {
  label: string
  placeholder: string
}

/** What follows from the amounts. Without a text there is no such figure. */
export interface FigureRow {
  label: string
  unit: string
  help?: Help
  count: (amounts: Amounts) => string | undefined
}

export interface CostBlock {
  title?: string
  rows: (AmountRow | ChoiceRow | TextRow | FigureRow)[]
}

export const startOf = (blocks: CostBlock[]): Amounts =>
  Object.fromEntries(
    blocks.flatMap(({ rows }) => rows.flatMap((row) => ('name' in row ? [[row.name, row.start]] : []))),
  )

/** What was counted, without what binary fractions add to it: 0.1 and 0.2 make 0.3. */
const exact = (value: number) => Number(value.toPrecision(12))

export const sumOf = (amounts: Amounts) => exact(Object.values(amounts).reduce((sum, amount) => sum + amount, 0))

/** With two decimals; half a cent is rounded up. */
export const moneyText = (value: number) => (Math.round(exact(value * 100)) / 100).toFixed(2)
