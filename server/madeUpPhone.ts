/**
 * A phone number for a made-up person, another one for each place in a list. No number in China begins with 154, so it
 * belongs to no one.
 */
export const madeUpPhone = (place: number) => `154${String((place * 61_803_399) % 100_000_000).padStart(8, '0')}`
