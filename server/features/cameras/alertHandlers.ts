/*
 * Lists a user's camera alerts by day, newest first, and answers the request to clear the badge
 * with an empty text, without changing anything. Alerts are rows of a table; asCameraAlert turns
 * each into the form that the phone reads.
 */
import { desc, type InferSelectModel } from 'drizzle-orm'
import { groupBy } from '../../../src/components/timeline'
import { clearCameraAlertBadge, listCameraAlerts, type CameraAlert } from '../../../src/features/cameras/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { own } from '../../own'
import { cameraAlerts } from './tables'
import { noteSightings } from './watch'

export const alertHandlers = [
  handle(listCameraAlerts, async ({ user, db }) => {
    // This has to end before the query, so that what it notes is in the same reply.
    await noteSightings(db, user)
    // The phone gets them all at once, so the list has a limit.
    const latest = await own(db, user, cameraAlerts).list().orderBy(desc(cameraAlerts.seenAt)).limit(200)
    // The first ten characters of the time are its date, so each group is a day.
    const days = groupBy(latest.map(asCameraAlert), ({ createTime }) => createTime.slice(0, 10))
    return { qingliaoWarnRuleList: days.map(({ title, entries }) => ({ createTime1: title, list: entries })) }
  }),

  handle(clearCameraAlertBadge, () => ''),
]

export function asCameraAlert(alert: InferSelectModel<typeof cameraAlerts>): CameraAlert {
  // Cut at 11, a time such as 2027-01-01 12:00:00 leaves 12:00:00.
  const createTime = dateTimeText(alert.seenAt)
  return {
    id: alert.id,
    warnType: alert.isStranger ? '1' : '0',
    warnInfo: alert.text,
    warnBh: alert.name,
    warnCameraPhoto: alert.photo,
    createTime,
    createTime2: createTime.slice(11),
  }
}
