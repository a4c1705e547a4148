/*
 * Sends a user one message for each project that opened lately and hasn't closed. It keeps no
 * record of what it has sent: within the week, each call hands over the same projects again, with
 * the same `about`.
 */
import { and, gt, lte } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { users } from '../../tables'
import { sendMessage } from '../messages/sendMessage'
import { plantingProjects } from './tables'

/** The planting projects that have opened in the last week, and since the user has an account. */
export async function remind(db: Database, user: number) {
  const { createdAt } = await own(db, user, users).get()
  const weekAgo = shanghai().subtract(7, 'day').toDate()
  const { opensAt, closesAt } = plantingProjects
  // The later of the two counts: an account three days old hears of three days, one ten days old
  // of seven.
  const whereNew = and(gt(opensAt, createdAt > weekAgo ? createdAt : weekAgo), lte(opensAt, new Date()))
  const opened = await shared(db)
    .select()
    .from(plantingProjects)
    .where(and(whereNew, gt(closesAt, new Date())))
  for (const { id, title, investment, revenue, leastArea, opensAt } of opened) {
    const message = {
      title: `种植项目开抢：${title}`,
      content: `每亩投入${investment}元，盛果期每亩收益${revenue}元，${leastArea}亩起。`,
      link: `/pages/Question/gitrich/details?id=${id}`,
      about: `project ${id}`,
    }
    await sendMessage(db, user, { kind: '3', ...message }, opensAt)
  }
}
