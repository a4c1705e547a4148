/**
 * The phone number of somebody who doesn't exist, another one for each place in a list: no number in China begins with
 * 154, so whoever dials it disturbs nobody.
 */
export const madeUpPhone = (place: number) => `154${String((place * 61_803_399) % 100_000_000).padStart(8, '0')}`
