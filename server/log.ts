import { DrizzleQueryError } from 'drizzle-orm'

/** Prevents log injection: control characters of a request would start lines of their own. */
export const inOneLine = (text: string) => text.replace(/\p{Cc}/gu, ' ')

export const isDiskFull = (error: Error) => /ENOSPC|No space left|read-only transaction/i.test(messageOf(error))

const messageOf = (error: Error): string =>
  error instanceof DrizzleQueryError && error.cause ? error.cause.message : error.message || error.name

/** What an error says, without what the database quotes there, such as phone numbers. */
export function reasonOf(error: Error): string {
  const reason = messageOf(error).replace(/[\da-f]{16,}|\d{7,}/gi, '…')
  return isDiskFull(error) ? `磁盘满了，请先腾出空间（${reason}）` : reason
}

/**
 * The same with stack trace and query for developers, but without the query's values, such as password hashes.
 */
export function withoutValues(error: Error): string {
  if (isDiskFull(error)) return reasonOf(error)
  const query = error instanceof DrizzleQueryError ? [error.query] : []
  const places = error.stack?.split('\n').filter((line) => /^ {4}at (?!.*(node_modules|node:|wasm:))/.test(line)) ?? []
  return [reasonOf(error), ...query, ...places].join('\n')
}
