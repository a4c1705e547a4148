import { createApp } from 'vue'
import { expect, test } from 'vitest'
import { tell, thisPage } from '@/runtime/pages/events'
import type { OpenPage } from '@/runtime/pages/stack'
import { RequestFailed } from '@/runtime/phone/http'
import { $getUid, forgetUser, rememberUser } from '@/shell/user'
import { useSelfSavingField } from './selfSavingField'

/** Two fields of one page. Their servers answer when the test says so, in the order in which they were asked. */
function openFields() {
  const page = { listeners: {}, user: $getUid() } as OpenPage
  const asked: string[] = []
  const replies: ((isSaved: boolean) => void)[] = []
  const send = (name: string) => (text: string) => {
    asked.push(`${name}: ${text}`)
    return new Promise<boolean>((resolve, reject) =>
      replies.push((isSaved) => (isSaved ? resolve(true) : reject(new RequestFailed()))),
    )
  }
  let fields!: ReturnType<typeof useSelfSavingField>[]
  const app = createApp({
    setup() {
      fields = [useSelfSavingField(send('name')), useSelfSavingField(send('title'))]
      return () => null
    },
  })
  app.provide(thisPage, page)
  app.mount(document.createElement('div'))

  async function reply(isSaved: boolean) {
    replies.shift()!(isSaved)
    await new Promise((resolve) => setTimeout(resolve))
  }
  return { name: fields[0]!, title: fields[1]!, asked, reply, close: () => tell(page, 'unload') }
}

test('what could not be saved stays, says so and goes with the next field that is saved', async () => {
  const { name, title, asked, reply } = openFields()
  name.text = '王建国'
  void name.save()
  await reply(false)
  expect(name).toMatchObject({ text: '王建国', failure: expect.stringContaining('没有保存') as string })

  title.text = '种番茄'
  void title.save()
  expect(asked).toEqual(['name: 王建国', 'name: 王建国', 'title: 种番茄'])
  await reply(true)
  await reply(true)
  expect(name.failure).toBe('')

  // Nothing is left to send.
  void title.save()
  expect(asked).toHaveLength(3)
})

test('what was corrected while the first text was refused is sent', async () => {
  const { name, asked, reply } = openFields()
  name.text = '王'
  void name.save()
  name.text = '王建国'
  void name.save()
  await reply(false)
  await reply(true)
  expect(asked).toEqual(['name: 王', 'name: 王建国'])
  expect(name.failure).toBe('')
})

test('a late reply replaces nothing typed, and what was typed meanwhile is saved after it', async () => {
  const { name, asked, reply, close } = openFields()
  name.text = '王'
  name.fill('旧名字')
  expect(name.text).toBe('王')

  void name.save()
  name.text = '王建'
  void name.save()
  name.text = '王建国'
  await reply(true)
  expect(asked).toEqual(['name: 王', 'name: 王建'])
  await reply(true)
  expect(name.text).toBe('王建国')
  void close()
  expect(asked.at(-1)).toBe('name: 王建国')
  await reply(true)
  name.fill('旧名字')
  expect(name.text).toBe('王建国')
})

test('after a save without an answer, the old text is sent as well', async () => {
  const { name, asked, reply } = openFields()
  name.fill('王建国')
  name.text = '王'
  void name.save()
  await reply(false)
  name.text = '王建国'
  void name.save()
  expect(asked).toEqual(['name: 王', 'name: 王建国'])
})

test('what one user typed never reaches the account of the next', () => {
  rememberUser('100001')
  const { name, asked, close } = openFields()
  name.text = '王老汉'
  rememberUser('100002')
  void close()
  forgetUser()
  expect(asked).toEqual([])
})
