/** The registers go back three years. */
export const yearOf = (serial: number) => 2024 + (serial % 3)

const twoDigits = (number: number) => String(number).padStart(2, '0')

/** A day in that year, another one for each place in a list. */
export const dayIn = (year: number, serial: number) =>
  `${year}-${twoDigits((serial % 12) + 1)}-${twoDigits(((serial * 7) % 28) + 1)}`
