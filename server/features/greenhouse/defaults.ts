/*
 * Reads the stored run times of one controller in the order of its relays, in the form that the
 * phone expects.
 */
import { eq } from 'drizzle-orm'
import type { RelayDefault } from '../../../src/features/greenhouse/operations'
import { actuatorOf, watering } from '../../../src/features/greenhouse/relays'
import type { Database } from '../../database'
import { relayDefaults } from './tables'

/** The run times that were stored for a controller's relays. */
export async function readDefaults(db: Database, controller: string): Promise<RelayDefault[]> {
  const stored = await db
    .select({ relay: relayDefaults.relay, time: relayDefaults.time })
    .from(relayDefaults)
    .where(eq(relayDefaults.controller, controller))
    .orderBy(relayDefaults.relay)
  // Watering keeps its text, since '20,40,60' holds several times and would become NaN; a vent's
  // '58' becomes 58.
  return stored.map(({ relay, time }) => ({ relay, time: actuatorOf(relay) === watering ? time : Number(time) }))
}
