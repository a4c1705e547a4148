import { relayRuns } from '../../server/features/greenhouse/tables'
import { db } from './servers'

/** What the servers run now, as any other phone of the farmer learns it. */
export const running = async () => (await db.select().from(relayRuns)).filter(({ endsAt }) => endsAt > new Date())
