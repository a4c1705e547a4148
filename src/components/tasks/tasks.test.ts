/*
 * Runs the task list and a task's own page on a simulated phone, with a test database behind them.
 * The tests follow a sign-off from its prompt through upload, sign-off and photo to the stored row
 * and the reward, and break single requests on the way to see what remains. The last two check
 * which tasks and marks each way of showing the list gives. Tasks are handed over as reactive
 * objects, so a test can read back what the components wrote to them.
 */
import { h, reactive } from 'vue'
import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { eventually, openPhone, type Phone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { demoUser } from '../../../server/demo'
import { farmTasks } from '../../../server/features/fieldwork/tables'
import { readWallet } from '../../../server/features/wallet/wallet'
import { dot } from '../../../server/pictures/samples'
import { attachFarmTaskPhotos, signOffFarmTask, type FarmTask } from '@/features/fieldwork/operations'
import { grantBeans } from '@/features/wallet/operations'
import { uploadImage } from '../upload/operations'

/**
 * A task that is still to do, unless told otherwise; given fields win because they are spread
 * last. The id 103 must also exist in the database, since the first test reads that row.
 */
const makeTask = (task: Partial<FarmTask>): FarmTask => ({
  taskid: 103,
  title: '番茄滴灌',
  content: '每亩 8 方水',
  img: '/task/watering.png',
  time: '07:00',
  task_status: 0,
  comple_pic: null,
  ...task,
})

async function openTasks(tasks: Partial<FarmTask>[], props: object = {}) {
  // `signOff` and `attach` write to the task object itself. Being reactive, it updates the list on
  // screen, and the tests inspect the same object.
  const taskList = reactive(tasks.map(makeTask))
  const phone = await openPhone({
    signedIn: true,
    page: async () => {
      const { default: PlantTaskList } = await import('./PlantTaskList.vue')
      return { default: () => h(PlantTaskList, { taskList, ...props }) }
    },
  })
  return { phone, taskList }
}

/**
 * The button must already be on screen; for the default one, the prompt has to be open.
 */
async function photograph(phone: Phone, button = '拍照签做') {
  await phone.tap(button)
  await phone.tap('从相册选择')
  await phone.pick('选择图片', dot)
}

test('a task is signed off with a photo once its farmer says so, and rewarded once', async () => {
  const { phone, taskList } = await openTasks([{}])
  const beans = async () => (await readWallet(db, demoUser.id)).beans
  const before = await beans()

  await phone.tap(/^\+签做/)
  await phone.see('做完了吗')
  await phone.tap('取消')
  await phone.dontSee('做完了吗')
  expect(phone.sent(signOffFarmTask)).toEqual([])

  await phone.tap(/^\+签做/)
  await photograph(phone)
  await phone.see('签做成功')
  // The success message comes before the photo is attached. This control needs `comple_pic`, so
  // waiting for it keeps the database from being read too early.
  await phone.control('查看完成照片')

  const [stored] = await db.select().from(farmTasks).where(eq(farmTasks.id, 103))
  expect(stored).toMatchObject({ signedOffAt: expect.any(Date), photos: taskList[0]!.comple_pic })
  // With this id stored, `addPhoto` turns down another photo for the same task.
  expect(phone.stored('taskId')).toBe(103)
  expect(phone.sent(grantBeans)).toHaveLength(1)
  expect(await beans()).toBe(before + 2)
})

// The broken server has no message listed, so that case checks only that the task stays as it was.
test.each<[string, string | undefined, (phone: Phone) => unknown]>([
  ['refused', '任务已取消', (phone) => phone.answers(signOffFarmTask, { code: 0, msg: '任务已取消' })],
  ['met by a broken server', undefined, (phone) => phone.answers(signOffFarmTask, {}, 500)],
  ['never answered', '网络请求失败', (phone) => phone.fails(signOffFarmTask)],
])('a sign-off that is %s leaves the task to do', async (_, message, breakDown) => {
  const { phone, taskList } = await openTasks([{}])
  breakDown(phone)
  await phone.tap(/^\+签做/)
  await phone.tap('直接签做')
  if (message) await phone.see(message)
  // Once the loading notice is gone the request is over; before that, an unchanged status would
  // prove nothing.
  await phone.dontSee('正在提交')
  await phone.dontSee('签做成功')
  expect(taskList[0]!.task_status).toBe(0)
  expect(phone.sent(grantBeans)).toEqual([])
})

test('a photo that did not get through signs nothing off, and can be taken again', async () => {
  const { phone, taskList } = await openTasks([{ taskid: 104 }])
  await phone.tap(/^\+签做/)
  phone.fails(uploadImage)
  await photograph(phone)
  await phone.see('图片上传失败', '做完了吗')
  // The upload comes before the sign-off, so its failure stops everything after it, and the prompt
  // stays open for another try.
  expect(phone.sent(signOffFarmTask)).toEqual([])

  phone.answers(uploadImage, { code: 1, msg: '', result: { result: '/stored.jpg' } })
  phone.fails(attachFarmTaskPhotos)
  await photograph(phone)
  await phone.see('请在任务详情里补拍', '已完成')
  // The sign-off is kept although attaching failed. Neither the task nor `taskId` records a photo,
  // so `addPhoto` will still accept one.
  expect([taskList[0]!.comple_pic, phone.stored('taskId')]).toEqual([null, null])
})

test('finished work takes its photo later, on its own page, and no second one', async () => {
  const phone = await openPhone({ at: '/pages/task/taskDetail/taskDetail?taskid=102', signedIn: true })
  await db.update(farmTasks).set({ photos: null }).where(eq(farmTasks.id, 102))
  // The row lost its photo after the page had opened; pulling down loads it again and brings up
  // the button for a later photo.
  phone.pullDown()
  await photograph(phone, '补拍照片')
  await phone.see('添加成功')
  expect(phone.controls('补拍照片')).toEqual([])
  const [stored] = await db.select().from(farmTasks).where(eq(farmTasks.id, 102))
  expect(stored!.photos).toMatch(/jpg$|png$/)
})

test('each display mode shows its own tasks, of those that are looked at', async () => {
  const shown = reactive({ showType: 0, taskCount: 4 })
  const { phone } = await openTasks(
    [
      { taskid: 1, title: '滴灌', task_status: '0' },
      { taskid: 2, title: '除草', task_status: '1' },
      { taskid: 3, title: '打杈', task_status: 1, comple_pic: 'a.jpg' },
      { taskid: 4, title: '采收', task_status: 2 },
    ],
    shown,
  )
  // The place in this list is the `showType`, as in `displayModes`. Mode 1 keeps only state 0,
  // which leaves 滴灌; modes 2 and 4 keep state 1, whether it came as text or as a number.
  const looks = [
    '滴灌 +签做 除草 已完成 打杈 采收 未开始',
    '滴灌 +签做',
    '除草 07:00 已完成 打杈 07:00',
    '滴灌 07:00 未开始 除草 07:00 未开始 打杈 07:00 采收 07:00 未开始',
    '除草 07:00 已完成 打杈 07:00',
    '滴灌 07:00 已完成 除草 07:00 已完成 打杈 07:00 采收 07:00 已完成',
  ]
  /** Titles and marks, below the page's own title; every task asks for the same. */
  const look = () => {
    const [, ...lines] = phone.screen().trim().split('\n')
    return lines.filter((line) => !line.includes('每亩')).join(' ')
  }
  for (const [showType, expected] of looks.entries()) {
    shown.showType = showType
    await eventually(() => expect(look()).toBe(expected))
    // 打杈 alone has a photo. Mode 1 filters it out, and modes 3 to 5 show the task without this
    // control.
    expect(phone.controls('查看完成照片')).toHaveLength([0, 2].includes(showType) ? 1 : 0)
  }

  // `taskCount` cuts the list before the state filters it: the one task looked at is 滴灌, which is
  // not done, so mode 2 shows nothing, not even the notice of an empty list.
  Object.assign(shown, { showType: 2, taskCount: 1 })
  await phone.dontSee('除草', '当前没有任务')
})

// `plant_life_sort` counts from 0, so 1 marks the second stage, 结果期, as the current one.
test("a planting's stages say where the crop stands, and their tasks can be signed off", async () => {
  const tasklist = reactive([makeTask({ taskid: 105, oper_opion: '查蓟马' })])
  const { phone } = await openTasks([], {
    type: 6,
    segmentedlist: [
      { title: '育苗期', tasklist: [] },
      { title: '结果期', tasklist },
    ],
    list: { plant_life_sort: 1, plant_growth_day: 62, all_days: 120 },
  })
  await phone.see('育苗期', /结果期\s*共计120天\s*当前结果期第62天/, '查蓟马')
  await phone.tap(/^\+待做/)
  await phone.tap('直接签做')
  await phone.see('签做成功', '已完成')
})
