/*
 * Answers the three operations on planting projects: the lists, the details of one, and a grower's
 * subscription to a part of it. Whether a project is waiting, open or past is worked out from its
 * two times at each request and stored nowhere. So is the area that is left, which is the
 * project's area less the sum of its subscriptions. Details and subscription both take it from
 * `openArea`, so what is shown and what is granted follow one rule.
 */
import { and, asc, desc, eq, gt, inArray, lte, not, sql, type SQL } from 'drizzle-orm'
import {
  getPlantingProject,
  listPlantingProjects,
  rushSubscribeProject,
  type PlantingProject,
} from '../../../src/features/projects/operations'
import { mostOfOne } from '../../../src/features/projects/mostOfOne'
import { isMobileNumber } from '../../../src/features/login/phoneNumber'
import { shanghai } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { amount, limited, rowsBefore, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { readPerson } from '../../person'
import { plantingProjects, projectSubscriptions } from './tables'

type Project = typeof plantingProjects.$inferSelect

const pageSize = 10
const taken = { id: projectSubscriptions.projectId }

export const handlers = [
  handle(listPlantingProjects, async ({ fields: { pagetype, pageIndex }, user, db }) => {
    const whereOpen = (isPremium: 0 | 1) =>
      and(gt(plantingProjects.closesAt, new Date()), eq(plantingProjects.isPremium, isPremium))
    const premium = () => page(db, whereOpen(1), asc(plantingProjects.closesAt), pageIndex)
    // The first page of past projects begins with those of the user, which stand there as soon as they take part.
    const whereMine = user ? inArray(plantingProjects.id, own(db, user, projectSubscriptions).select(taken)) : undefined
    // The user's own are left out on every page, since the first page puts them in front. For a
    // guest the second condition is undefined, which `and` skips.
    const wherePast = and(lte(plantingProjects.closesAt, new Date()), whereMine && not(whereMine))
    async function past() {
      // The closing time isn't asked for, so a project that is still open appears here too if the
      // user has joined it.
      const mine = whereMine && pageIndex === '1' ? await read(db, whereMine, desc(plantingProjects.closesAt)) : []
      const others = await page(db, wherePast, desc(plantingProjects.closesAt), pageIndex)
      return mine.length || others ? [...mine.map((row) => ({ ...row, isQinggou: 1 })), ...(others ?? [])] : undefined
    }
    if (pagetype === 't2') return { boutique: await premium() }
    if (pagetype === 't3') return { lastTime: await past() }
    // Any other type gets all three lists. This one has no pages and ends after 100 projects.
    const immediate = await read(db, whereOpen(0), asc(plantingProjects.closesAt))
    return { immediate, boutique: await premium(), lastTime: await past() }
  }),

  handle(getPlantingProject, async ({ fields, user, db }) => {
    const [project] = await shared(db).select().from(plantingProjects).where(whereIs(fields.richApiId))
    if (!project) return ''
    const mine = user ? await own(db, user, projectSubscriptions).find(whereOf(project)) : undefined
    // Fills in the form for those who haven't subscribed yet. Once they have, the contact and
    // phone of the subscription go first.
    const person = user ? await readPerson(db, user) : undefined
    return {
      getMoneyById: {
        ...listed(project),
        qiangGou: await openArea(db, project),
        contentImg: project.introduction,
        demand: project.demand,
        rushT: project.guarantee,
        returns: project.returns,
        isQinggou: mine ? 1 : null,
        name: mine?.contact ?? person?.name ?? null,
        phone: mine?.phone ?? person?.phone ?? null,
        panicarea: mine?.area ?? null,
      },
    }
  }),

  handle(rushSubscribeProject, async ({ fields, user, db }) => {
    // Requests at the same moment wait for each other, so that no mu is given twice.
    const locked = shared(db).select().from(plantingProjects).where(whereIs(fields.richApiId)).for('update')
    // The lock comes before the count and the sum below, since both must include what the request
    // ahead has added. PostgreSQL holds it until the transaction ends.
    const [project] = await locked
    if (!project) throw new Refusal(0, '没有找到这个项目')
    const state = stateOf(project)
    if (state === 1) throw new Refusal(0, `${startText(project)}开抢，请到时再来`)
    if (state === 3) throw new Refusal(0, '这个项目已经结束了')
    // The table's unique pair of user and project would refuse a second row too, but not with this
    // message.
    if (await own(db, user, projectSubscriptions).count(whereOf(project))) throw new Refusal(0, '已经抢购过了')
    const contact = limited(fields.name, 10)
    if (!contact || !isMobileNumber(fields.phone)) throw new Refusal(0, '请填写联系人和手机号')
    const area = readArea(fields.panicarea, project.leastArea, await openArea(db, project))
    await db
      .insert(projectSubscriptions)
      .values({ userId: user, projectId: project.id, area, contact, phone: fields.phone, subscribedAt: new Date() })
    return ''
  }),
]

/**
 * The id settles the order of projects that close at the same moment. Without it, one could show
 * up on two pages and another on none.
 */
const read = async (db: Database, which: SQL | undefined, order: SQL, most = 100, after = 0) => {
  const found = shared(db).select().from(plantingProjects).where(which)
  return (await found.orderBy(order, asc(plantingProjects.id)).limit(most).offset(after)).map(listed)
}

/** Nothing beyond the last page. */
async function page(db: Database, which: SQL | undefined, order: SQL, pageIndex: string) {
  const found = await read(db, which, order, pageSize, rowsBefore(pageIndex, pageSize, 1))
  return found.length ? found : undefined
}

const whereIs = (id: string) => eq(plantingProjects.id, wholeNumber(id))
const whereOf = ({ id }: Project) => eq(projectSubscriptions.projectId, id)

const startText = ({ opensAt }: Project) => shanghai(opensAt).format('M月D日H点')

const listed = (project: Project): PlantingProject => ({
  id: project.id,
  dingDan: project.title,
  bigImage: project.picture,
  startTime: startText(project),
  touRu: project.investment,
  shouYi: project.revenue,
  lowpurchase: project.leastArea,
  orderstate: stateOf(project),
})

/**
 * A project is open from `opensAt` on and past from `closesAt` on, to the millisecond. The lists
 * draw the same border with `gt` and `lte`.
 */
function stateOf({ opensAt, closesAt }: Project): 1 | 2 | 3 {
  if (opensAt.valueOf() > Date.now()) return 1
  return closesAt.valueOf() > Date.now() ? 2 : 3
}

async function openArea(db: Database, project: Project) {
  // The sum over no subscriptions is null, hence the 0.
  const taken = sql<number>`coalesce(sum(${projectSubscriptions.area}), 0)`.mapWith(Number)
  const [sum] = await shared(db).select({ taken }).from(projectSubscriptions).where(whereOf(project))
  return inTenths(Math.max(0, project.area - sum!.taken))
}

function readArea(text: string, least: number, most: number) {
  // Nobody can take a remainder below the least area: with 4 mu left and at least 5 to take, the
  // project counts as sold out.
  if (most < least) throw new Refusal(0, '已经抢完了')
  // Up to five digits and one decimal. Other text, such as `12.34`, counts as 0 and so falls below
  // the least area.
  const area = /^\d{1,5}(\.\d)?$/.test(text) ? amount(text) : 0
  if (area < least) throw new Refusal(0, `最少抢购${least}亩`)
  if (area > most) throw new Refusal(0, `只剩${most}亩了`)
  // Where the least area is above the limit for one household, exactly the least is still granted.
  if (area > Math.max(least, mostOfOne)) throw new Refusal(0, `每户最多抢购${mostOfOne}亩`)
  return area
}

/** As growers count mu, and free of what adding fractions leaves behind. */
const inTenths = (mu: number) => Math.round(mu * 10) / 10
