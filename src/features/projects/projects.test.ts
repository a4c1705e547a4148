/*
 * Tests subscribing to planting projects, first through the pages, as a guest who logs in on the
 * way, then by calling the operation directly. The second test inserts a small project, lets two
 * users compete for it, and then collects the reasons for which the servers refuse the demo user.
 */
import { and, eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { demoUser } from '../../../server/demo'
import { plantingProjects, projectSubscriptions } from '../../../server/features/projects/tables'
import { askAs, registerStranger } from '../../../tests/harness/farmer'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { ask } from '@/shell/ask'
import { rushSubscribeProject } from './operations'

const list = '/pages/Question/gitrich/zhifu'
const potatoes = 101

test('a guest compares projects, fills the form, logs in and has their mu', async () => {
  const phone = await openPhone({ at: list })
  await phone.see('滕州早春马铃薯', '早春大棚番茄直供')
  phone.pullUp()
  await phone.see('贝贝南瓜爬架栽培')
  await phone.tap('已抢购')
  await phone.see('越冬黄瓜保价')
  await phone.tap('即时抢购')
  await phone.tap(/滕州早春马铃薯/)

  await phone.type('联系人', '王建国')
  await phone.type('联系电话', '13800138000')
  await phone.type('抢购亩数', '2')
  await phone.tap('抢购')
  await phone.isAt('/pages/login/login')
  await phone.type('请输入手机号', demoUser.phone)
  await phone.type('请输入密码', demoUser.password)
  await phone.tap('登录')
  // Logging in doesn't send the form, so it takes a second tap. The 2 mu typed before the login
  // are still in the field and are now refused, because this project starts at 5.
  await phone.tap('抢购')
  await phone.see(/可以抢购5到\d+亩/)
  await phone.type('抢购亩数', '5.5')
  await phone.tap('抢购')
  await phone.isAt(list)
  const theirs = and(eq(projectSubscriptions.projectId, potatoes), eq(projectSubscriptions.userId, demoUser.id))
  const [mine] = await db.select().from(projectSubscriptions).where(theirs)
  expect(mine).toMatchObject({ area: 5.5, contact: '王建国' })

  await phone.tap(/滕州早春马铃薯/)
  await phone.tap('已经抢购')
  await phone.see('已经抢购过了')
  await phone.tap('返回')
  await phone.tap('已抢购')
  // `[^]*` matches line breaks too, so this checks the order: both projects stand between the
  // heading of the user's own and that of the past ones.
  await phone.see(/我抢购的[^]*滕州早春马铃薯[^]*越冬黄瓜保价[^]*往期项目/)
  await phone.tap(/越冬黄瓜保价/)
  await phone.see('最低抢购', '抢购亩数')
  await phone.dontSee('待抢购')
})

// The project has 5 mu and each request takes 3. Once one is granted, 2 are left, so the other
// must be refused, whichever comes first.
test('two requests at the same moment never get the same mu', async () => {
  const [project] = await db
    .insert(plantingProjects)
    .values({
      title: '',
      picture: '',
      isPremium: 0,
      investment: 1,
      revenue: 1,
      area: 5,
      leastArea: 3,
      introduction: '',
      demand: '',
      guarantee: '',
      returns: '',
      opensAt: new Date(Date.now() - 1000),
      closesAt: new Date(Date.now() + 100_000),
    })
    .returning()
  // Requests under one idempotency key can pass for repeats of each other, so the two rivals get
  // different keys.
  const idempotencyKey = (name: string) => ({ place: name })
  const fields = { name: '王建国', phone: '13800138000', richApiId: String(project!.id), panicarea: 3 }
  const askFarmer = await askAs(demoUser)
  // Not awaited here: the stranger takes over while this request is under way, so that the two can
  // meet on the servers.
  const first = ask(rushSubscribeProject, fields, idempotencyKey('one'))
  await askAs(await registerStranger())
  const second = ask(rushSubscribeProject, fields, idempotencyKey('other'))
  const replies = (await Promise.all([first, second])).map(({ data }) => data)
  // Either may win, so the codes are sorted before comparing: one refusal, 0, and one success, 1.
  expect(replies.map(({ code }) => Number(code)).sort()).toEqual([0, 1])
  expect(replies.find(({ code }) => Number(code) === 0)?.msg).toBe('已经抢完了')

  askFarmer()
  const refusal = async (richApiId: number, panicarea: number | string) =>
    (await ask(rushSubscribeProject, { ...fields, richApiId: String(richApiId), panicarea }, idempotencyKey('again')))
      .data.msg
  const titles = await db.select().from(plantingProjects)
  const idOf = (title: string) => titles.find((row) => row.title === title)!.id
  expect(await refusal(idOf('烟薯25烤薯订单'), 5)).toMatch(/开抢/)
  expect(await refusal(idOf('越冬黄瓜保价'), 1)).toBe('这个项目已经结束了')
  // `Number('1e2')` would be 100, well above the least of 4. The reply shows that the servers
  // don't accept this spelling as 100.
  expect(await refusal(idOf('春季西兰花保鲜订单'), '1e2')).toBe('最少抢购4亩')
  expect(await refusal(idOf('春季西兰花保鲜订单'), 99_999)).toMatch(/^只剩\d+亩了$/)
  // One more than `mostOfOne`. The 99,999 above exceeds this limit as well, yet the reply there
  // names the mu that are left, so that reason comes before this one.
  expect(await refusal(idOf('春季西兰花保鲜订单'), 101)).toBe('每户最多抢购100亩')
})
