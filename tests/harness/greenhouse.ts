import { relayRuns, relayStops } from '../../server/features/greenhouse/tables'
import { db } from './servers'

/** What the servers run now, as any other phone of the farmer learns it. */
export const running = async () => (await db.select().from(relayRuns)).filter(({ endsAt }) => endsAt > new Date())

/** A controller that was never told anything. Each test sets the clock back, so what it stopped would lie ahead. */
export async function forgetRuns() {
  await db.delete(relayRuns)
  await db.delete(relayStops)
}
