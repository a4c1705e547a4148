import { vi } from 'vitest'
import { relayRuns } from '../../server/features/greenhouse/tables'
import { db } from './servers'

/** Turns the clock on, for phones and servers alike. */
export const pass = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000)

/** What the servers run now, as any other phone of the farmer learns it. */
export const running = async () => (await db.select().from(relayRuns)).filter(({ endsAt }) => endsAt > new Date())
