import { DrizzleQueryError } from 'drizzle-orm'

/** Keeps a text from outside on its line: whoever reads the log also finds text messages with their codes there. */
export const inOneLine = (text: string) => text.replace(/\p{Cc}/gu, ' ')

/** A failed query's error tells the values that were sent along, such as phone numbers and the hashes of passwords. */
export function withoutValues(error: Error): string {
  const places = error.stack?.split('\n').filter((line) => line.startsWith('    at ')) ?? []
  const told = error instanceof DrizzleQueryError ? [error.cause?.message, error.query] : [error.message]
  const text = [...told, ...places].join('\n')
  // The database quotes what it can't read.
  return text.replace(/[\da-f]{16,}|\d{7,}/gi, '…')
}
