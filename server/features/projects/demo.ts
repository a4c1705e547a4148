/*
 * Writes the demo projects into the database, then the demo user's subscription to one of them,
 * then those of other users. The projects go in first because subscriptions refer to them, and the
 * users must be there already. A project's id follows from its place in the list, so it is worked
 * out each time and not read back.
 */
import { asc, ne } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { madeUpPhone } from '../../madeUpPhone'
import { users } from '../../tables'
import { demoProjects, type DemoProject } from './demoProjects'
import { projectPicture } from './pictures'
import { plantingProjects, projectSubscriptions } from './tables'

const firstId = 101
/**
 * Day 0 is today, so `at(-12, 9)` is nine in the morning twelve days ago.
 */
const at = (days: number, hour: number) => shanghai().startOf('day').add(days, 'day').add(hour, 'hour').toDate()

export async function fill(db: Database) {
  await db.insert(plantingProjects).values(demoProjects.map((project, place) => rowOf(project, firstId + place)))

  // Place 19 in the list, thus id 120. The title must match exactly: with none found the place is
  // -1, and reading `opens` below throws.
  const mine = demoProjects.findIndex(({ title }) => title === '越冬黄瓜保价')
  const own = { userId: demoUser.id, projectId: firstId + mine, area: 2, contact: demoUser.name, phone: demoUser.phone }
  await db.insert(projectSubscriptions).values({ ...own, subscribedAt: at(demoProjects[mine]!.opens + 2, 10) })

  // Others have been quick, too, so that some of each area is gone.
  const others = await db.select().from(users).where(ne(users.id, demoUser.id)).orderBy(asc(users.id)).limit(12)
  // With twelve others, each project that has opened gets four, who take 1, 2, 3 and 4 times the
  // least area: 50 of the first one's 600 mu. Nobody comes twice to the same project, which the
  // table forbids.
  const taken = demoProjects.flatMap(({ opens, leastArea }, place) =>
    opens > 0
      ? []
      : others
          .filter((_, other) => (other + place) % 3 === 0)
          .map(({ id: userId, name: contact }, turn) => ({
            userId,
            contact,
            phone: madeUpPhone(userId),
            projectId: firstId + place,
            area: leastArea * (turn + 1),
            subscribedAt: at(opens, 9 + turn),
          })),
  )
  await db.insert(projectSubscriptions).values(taken)
}

/**
 * The revenue is rounded as its column takes whole yuan only: 4500 kg at 1.2 yuan make 5400, and
 * after an investment of 1700 there remain 3700.
 */
function rowOf(project: DemoProject, id: number): typeof plantingProjects.$inferInsert {
  const { crop, title, buyer, opens, closes, isPremium, bears, price, investment, area, leastArea } = project
  const { introduction, demand } = project
  const revenue = Math.round(bears * price)
  return {
    id,
    title,
    investment,
    revenue,
    area,
    leastArea,
    introduction,
    demand,
    picture: projectPicture(crop),
    isPremium: isPremium ? 1 : 0,
    opensAt: at(opens, 9),
    closesAt: at(closes, 18),
    guarantee: `由${buyer}按每公斤${price}元保底收购，市场价更高时随行就市。合同在抢购后7天内签。`,
    returns: `正常年景每亩产${bears}公斤，按保底价收入${revenue}元，扣去投入还剩${revenue - investment}元。`,
  }
}
