/** Missing, or a text without a character. */
export const isEmpty = (value: unknown): value is '' | null | undefined =>
  value === undefined || value === null || value === ''

export const isNotEmpty = (value: unknown) => !isEmpty(value)

/** Missing, or a text, list or record that holds nothing. */
export const _empty = (value: unknown) =>
  isEmpty(value) || (typeof value === 'object' && Object.keys(value as object).length === 0)
