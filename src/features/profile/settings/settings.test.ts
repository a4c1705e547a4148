/*
 * Drives the settings page on a simulated phone, signed in as the demo user, and compares what the
 * screen shows with what the servers hold. Two of the tests make a save or an upload fail first
 * and then let the phone recover.
 */
import { expect, test } from 'vitest'
import { eq } from 'drizzle-orm'
import { demoUser } from '../../../../server/demo'
import { profiles } from '../../../../server/features/profile/tables'
import { users } from '../../../../server/tables'
import { eventually, openPhone } from '../../../../tests/harness/phone'
import { db } from '../../../../tests/harness/servers'
import { uploadProfileLogo } from '../operations'

const at = '/pages/my/configuration'

test('a name is saved when its field is left, and the tab shows it', async () => {
  const phone = await openPhone({ at: '/pages/my/cloud_me', signedIn: true })
  await phone.see('王建国')
  await phone.tap('设置')
  await phone.isAt(at)
  await phone.see('山东省潍坊市寿光市孙家集街道三元朱村')
  await phone.type('用户昵称', '老王')
  // Tapping another field takes the focus from the name, and that alone saves it.
  await phone.tap('个性签名')
  await phone.see('名称已保存')
  await phone.tap('返回')
  await phone.see('老王')
})

test('a farm address can be taken back', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.tap('清除农场地址')
  await phone.tap('确定')
  await phone.see('地址已更新', '未选择位置')
  const [profile] = await db.select().from(profiles).where(eq(profiles.userId, demoUser.id))
  // An address taken back is stored as '', which tells it from null, the value of one never set.
  expect(profile!.farmAddress).toBe('')
})

test('a name that could not be saved takes back none that another phone has saved since', async () => {
  const phone = await openPhone({ at, signedIn: true })
  await phone.type('用户昵称', '王老汉')
  phone.network.offline = true
  await phone.tap('个性签名')
  await phone.see('还没有保存')
  // Writes straight to the table, as if another phone had saved, while this one still holds the
  // unsent 王老汉. After the restart the stored name wins, and the user is told that theirs was
  // dropped.
  await db.update(users).set({ name: '王师傅' }).where(eq(users.id, demoUser.id))
  phone.network.offline = false
  await phone.restart()
  await phone.see('已在别处改过，您填的“王老汉”没有保存')
  expect(await phone.control('用户昵称')).toHaveProperty('value', '王师傅')
  await phone.tap('返回')
  await phone.tap('我的')
  await phone.see('王师傅')
})

test('a head picture that could not be sent gives way to the old one', async () => {
  const phone = await openPhone({ at, signedIn: true })
  // The element is kept and its `src` read again later, whereas `old` is a string that stays as it
  // was before the first upload.
  const picture = (await phone.control('头像')).querySelector('img')!
  const old = picture.src
  phone.fails(uploadProfileLogo)
  const file = new File(['picture'], 'me.jpg', { type: 'image/jpeg' })
  await phone.tap('头像')
  await phone.tap('从相册选择')
  await phone.pick('选择图片', file)
  await phone.see(/网络连接失败/)
  expect(picture.src).toBe(old)

  phone.answers(uploadProfileLogo, { code: 1, msg: '', result: '/new.jpg' })
  await phone.tap('头像')
  await phone.tap('从相册选择')
  await phone.pick('选择图片', file)
  await eventually(() => expect(picture.src).not.toBe(old))
})
