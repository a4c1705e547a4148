/*
 * Answers with a user's latest camera alerts, put together by day. The rows come sorted from the
 * database, and the grouping relies on that order: neither the days nor the alerts within them are
 * sorted again.
 */
import { desc, eq, type InferSelectModel } from 'drizzle-orm'
import { listCameraAlerts, type AlertDay, type CameraAlert } from '../../../src/features/cameras/operations'
import { dateText, dateTimeText } from '../../../src/shell/dates'
import { answer } from '../../answer'
import { cameraAlerts } from './tables'

export const alertAnswers = [
  answer(listCameraAlerts, async ({ user, db }) => {
    const own = await db
      .select()
      .from(cameraAlerts)
      .where(eq(cameraAlerts.userId, user))
      .orderBy(desc(cameraAlerts.seenAt))
      // Nobody scrolls further back than this, and the phone gets them all at once.
      .limit(200)
    // A Map keeps the order in which its keys were first set, so the newest day stays in front.
    const days = new Map<string, CameraAlert[]>()
    for (const alert of own) {
      const day = dateText(alert.seenAt)
      days.set(day, [...(days.get(day) ?? []), asCameraAlert(alert)])
    }
    return { qingliaoWarnRuleList: [...days].map(([createTime1, list]): AlertDay => ({ createTime1, list })) }
  }),
]

/**
 * The phone shows day and time apart, so createTime2 holds what follows the ten characters of the
 * date and the separator.
 */
function asCameraAlert(alert: InferSelectModel<typeof cameraAlerts>): CameraAlert {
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
