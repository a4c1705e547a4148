/*
 * Checks the list of today's tasks and the page that signs one off, on a simulated phone and
 * against test servers whose database the tests also reach directly. Wallet and weekly points are
 * read before a sign-off, so rewards are checked as differences and not as fixed totals. Refused
 * and lost requests are staged on the phone to see what stays on the screen.
 */
import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { demoUser } from '../../../server/demo'
import { plantings } from '../../../server/features/plantings/tables'
import { readWallet } from '../../../server/features/wallet/wallet'
import { ask, fetchBare } from '@/shell/ask'
import { getTaskOverview, listTodayTasks, signOffFarmTask } from './operations'

const at = '/pages/task/todayTask'

test('a task is signed off on its own page, rewarded once however often, and done in the list as well', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.see(/3\s*今日任务数量/, /1号番茄棚[^]+番茄滴灌[^]+2号草莓棚[^]+3号黄瓜棚/)
  const before = await readWallet(db, demoUser.id)
  const { week_get_point } = (await fetchBare(getTaskOverview)).task_overview

  await phone.tap(/番茄滴灌/)
  await phone.see('每亩 8 方水', '未签做')
  await phone.tap('开始签做')
  await phone.tap('取消')
  await phone.see('未签做')
  await phone.tap('开始签做')
  await phone.tapTwice('直接签做', /./)
  await phone.see('签做成功', '已签做')
  // Sends the sign-off once more, past the page and straight to the servers. After this and the
  // double tap above, the wallet must still have grown by just 2 beans and 1 point.
  await ask(signOffFarmTask, { taskid: 103 })
  expect(await readWallet(db, demoUser.id)).toEqual({ ...before, beans: before.beans + 2, points: before.points + 1 })

  await phone.tap('返回')
  await phone.see(/番茄滴灌[^]+已完成[^]+2号草莓棚/, new RegExp(`${week_get_point + 1}\\s*本周获得积分`))
})

test('work that was missed waits below that of today, and the points for it count at once', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.see(/之前没做的农事\s*1号番茄棚\s*番茄查烟粉虱\s*\d+月\d+日，已逾期/)
  const { week_get_point } = (await fetchBare(getTaskOverview)).task_overview
  const waiting = phone.controls(/^\+签做/)
  // Missed work stands below that of today, so the last matching button belongs to it: of four
  // buttons, the one with index 3.
  await phone.tap(/^\+签做/, waiting.length - 1)
  await phone.tap('直接签做')
  await phone.dontSee('之前没做的农事')
  await phone.see(new RegExp(`${week_get_point + 1}\\s*本周获得积分`))
})

// The third entry decides how the sign-off fails: with a reply the servers refuse it and their
// message is shown, without one the request itself fails.
test.each<[string, string, object?]>([
  ['refused', '任务已取消', { code: 0, msg: '任务已取消' }],
  ['never answered', '网络请求失败'],
])('a sign-off that is %s can be tried again', async (_, message, reply) => {
  const phone = await openPhone({ at: '/pages/task/taskDetail/taskDetail?taskid=104', signedIn: true })
  if (reply) phone.answers(signOffFarmTask, reply)
  else phone.fails(signOffFarmTask)
  await phone.tap('开始签做')
  await phone.tap('直接签做')
  await phone.see(message, '未签做')
  // The choice must still be open after the failure, so that the user can try again at once.
  await phone.control('直接签做')
  await phone.dontSee('签做成功')
})

test("what the phone remembers stays until the servers' own list arrives, also an empty one", async () => {
  const taskList = [{ taskid: 1, title: '昨天的活', content: '', img: '', time: '', task_status: 0, comple_pic: '' }]
  const remembered = { todayTaskInfoList: [{ massif_name: '老棚', taskList }] }
  // The key ends in the user's id and has to match the user who is signed in on the phone.
  const storage = { [`todayTaskList_${demoUser.id}`]: remembered }
  const phone = await openPhone({ at, signedIn: true, storage, offline: true })
  await phone.see('老棚', '昨天的活')
  phone.network.offline = false
  // A refusal shows its message but must not wipe the remembered list, since it says nothing about
  // the tasks.
  phone.answers(listTodayTasks, { code: 0, msg: '维护中', result: '' })
  phone.pullDown()
  await phone.see('维护中', '昨天的活')
  // A list that is still being refreshed isn't refreshed anew.
  await phone.rest()
  // An empty list is a proper answer, unlike the refusal before, and has to replace what was
  // remembered.
  phone.answers(listTodayTasks, { todayTaskInfoList: [] })
  phone.pullDown()
  await phone.dontSee('老棚')
})

test('nothing is due any more on what was harvested', async () => {
  // Makes the requests below go out as the demo farmer, since no phone is opened here.
  await askAsDemoFarmer()
  // Finishing this planting takes 2号草莓棚 off the list, so the three plots of the first test become
  // two, and the overview has to count the same.
  await db.update(plantings).set({ finishedAt: new Date() }).where(eq(plantings.id, 102))
  const { todayTaskInfoList } = await fetchBare(listTodayTasks)
  expect(todayTaskInfoList.map(({ massif_name }) => massif_name)).toEqual(['1号番茄棚', '3号黄瓜棚'])
  expect((await fetchBare(getTaskOverview)).task_overview.todaytask_num).toBe(2)
})
