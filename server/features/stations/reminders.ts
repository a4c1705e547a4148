/*
 * Sends a user one message for each recent warning, dated with the time when the warning was
 * raised. At most the 20 newest of the last 24 hours are sent.
 */
import { desc, eq, gt } from 'drizzle-orm'
import type { Database } from '../../database'
import { own } from '../../own'
import { sendMessage } from '../messages/sendMessage'
import { fieldStations, fieldWarnings } from './tables'
import { noteWarnings } from './warnings'

const day = 24 * 60 * 60 * 1000

/** What the user's stations warned of since yesterday. */
export async function remind(db: Database, user: number) {
  // Warnings are worked out on demand, so without this the query would miss those since the last
  // call.
  await noteWarnings(db, user)
  const { id, text, raisedAt, stationId } = fieldWarnings
  const warnings = await own(db, user, fieldWarnings)
    .select({ id, text, raisedAt, stationId, station: fieldStations.name }, gt(raisedAt, new Date(Date.now() - day)))
    .innerJoin(fieldStations, eq(fieldStations.id, stationId))
    .orderBy(desc(raisedAt))
    .limit(20)
  for (const { id, text, raisedAt, stationId, station } of warnings) {
    const link = `/pages/qingchou/index/jilan-qingchou-index?id=${stationId}`
    // The warning's id gives the message the same subject on each run.
    const message = { title: `${station}：${text}`, content: text, link, about: `warning ${id}` }
    await sendMessage(db, user, { kind: 'tag_field_info', ...message }, raisedAt)
  }
}
