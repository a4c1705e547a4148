/** How far the servers' clock is ahead of the phone's, in milliseconds. */
let ahead = 0

/** The servers' time: a phone's own clock may be wrong by hours. */
export const serverNow = () => Date.now() + ahead

/**
 * Learns from the Date header of an answer to a request sent at that time. The header has whole seconds, and the answer
 * was on its way for a while: so each answer only narrows down what the difference can be.
 */
export function learnServerTime(date: string | null, sentAt: number) {
  const told = Date.parse(date ?? '')
  if (told) ahead = Math.min(Math.max(ahead, told - Date.now()), told + 1000 - sentAt)
}
