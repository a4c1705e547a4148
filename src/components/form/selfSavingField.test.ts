/*
 * Runs two self-saving fields on a bare page against servers that answer only when a test calls
 * reply. Each save is noted in asked and waits in replies, so a test can type, close the page or
 * change the user while a save is under way. The tests then compare what was asked, and in which
 * order, with what the field shows.
 */
import { createApp } from 'vue'
import { beforeEach, expect, test } from 'vitest'
import { emitPageEvent, thisPage } from '@/runtime/pages/events'
import type { OpenPage } from '@/runtime/pages/openPages'
import { RequestFailed } from '@/runtime/phone/http'
import { $getUid, forgetUser, rememberUser } from '@/shell/user'
import { useSelfSavingField } from './selfSavingField'

/**
 * The fields' map outlives a test, so a new number in the names keeps one test's fields from
 * turning up in the next.
 */
let form = 0
let asked: string[]
let replies: ((isSaved: boolean) => void)[]
let stored: Record<string, string>
beforeEach(() => {
  form++
  stored = {}
  asked = []
  replies = []
  localStorage.clear()
})

/** Opens a page with two fields. Their servers answer when the test says so, in the order in which they were asked. */
function openFields() {
  // The page carries the user of the moment it opened; a field sends only while that user is still
  // signed in.
  const page = { listeners: {}, user: $getUid() } as OpenPage
  const servers = (name: string) => ({
    read: () => Promise.resolve(stored[name]),
    save(text: string) {
      asked.push(`${name}: ${text}`)
      return new Promise((resolve, reject) =>
        replies.push((isSaved) => {
          if (!isSaved) return reject(new RequestFailed())
          stored[name] = text
          resolve('')
        }),
      )
    },
  })
  let fields!: ReturnType<typeof useSelfSavingField>[]
  const app = createApp({
    setup() {
      fields = ['name', 'title'].map((name) => useSelfSavingField(`${form}_${name}`, servers(name)))
      return () => null
    },
  })
  app.provide(thisPage, page)
  app.mount(document.createElement('div'))
  return { name: fields[0]!, title: fields[1]!, close: () => emitPageEvent(page, 'unload') }
}

/** Until the fields have asked all that they mean to. */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/**
 * Answers the oldest open save, then waits until the field has reacted, which may include asking
 * for the next one.
 */
function reply(isSaved: boolean) {
  replies.shift()!(isSaved)
  return settle()
}

test('what could not be saved stays, says so and goes with the next field that is saved', async () => {
  const { name, title } = openFields()
  name.text = '王建国'
  void name.save()
  await reply(false)
  expect(name).toMatchObject({ text: '王建国', failure: expect.stringContaining('没有保存') as string })

  title.text = '种番茄'
  void title.save()
  await settle()
  // The title overtakes the name, because a retry first reads what is stored, while a first
  // attempt saves at once.
  expect(asked).toEqual(['name: 王建国', 'title: 种番茄', 'name: 王建国'])
  await reply(true)
  await reply(true)
  expect(name.failure).toBe('')

  // Nothing is left to send.
  void title.save()
  expect(asked).toHaveLength(3)
})

test('what was corrected while the first text was refused is sent', async () => {
  const { name } = openFields()
  name.text = '王'
  void name.save()
  name.text = '王建国'
  // This save only leaves its text waiting, since the first is still under way. The running loop
  // finds it after the reply and goes on without showing the failure.
  void name.save()
  await reply(false)
  await reply(true)
  expect(asked).toEqual(['name: 王', 'name: 王建国'])
  expect(name.failure).toBe('')
})

test('a late reply replaces nothing typed, and what was typed meanwhile is saved after it', async () => {
  const { name, close } = openFields()
  name.text = '王'
  name.fill('旧名字')
  expect(name.text).toBe('王')

  void name.save()
  name.text = '王建'
  void name.save()
  // Typed but not yet left, so no save knows of it until the page unloads.
  name.text = '王建国'
  await reply(true)
  expect(asked).toEqual(['name: 王', 'name: 王建'])
  await reply(true)
  expect(name.text).toBe('王建国')
  void close()
  expect(asked.at(-1)).toBe('name: 王建国')
  await reply(true)
  // Text and stored value are equal again and nothing waits, so only hasSaved turns this older
  // reply away.
  name.fill('旧名字')
  expect(name.text).toBe('王建国')
})

test('after a save without an answer, the old text is sent as well', async () => {
  const { name } = openFields()
  name.fill('王建国')
  name.text = '王'
  void name.save()
  await reply(false)
  // The save did arrive; only its answer was lost.
  stored.name = '王'
  // This equals the first known text, yet counts as a change because 王 is still waiting. The retry
  // reads 王, finds it among the texts it has tried, and so may replace it.
  name.text = '王建国'
  void name.save()
  await settle()
  expect(asked).toEqual(['name: 王', 'name: 王建国'])
})

test('what one user typed never reaches the account of the next', () => {
  rememberUser('100001')
  const { name, close } = openFields()
  name.text = '王老汉'
  rememberUser('100002')
  void close()
  forgetUser()
  expect(asked).toEqual([])
})

test('saves go one after the other, also when the page was closed and opened again meanwhile', async () => {
  const first = openFields()
  first.name.text = '王'
  void first.close()
  // The same name and user give the same field, with its save still under way.
  const second = openFields()
  // It was read before the first save arrived.
  second.name.fill('旧名字')
  expect(second.name.text).toBe('王')
  second.name.text = '王建国'
  void second.name.save()
  expect(asked).toEqual(['name: 王'])
  await reply(true)
  expect(asked).toEqual(['name: 王', 'name: 王建国'])
  await reply(true)
  void second.close()
  expect(asked).toHaveLength(2)

  // Another phone has changed it since.
  const third = openFields()
  // Opening anew clears hasSaved, and nothing is typed or waiting, so the field takes what the
  // servers have.
  third.name.fill('王老汉')
  expect(third.name.text).toBe('王老汉')
})

test('what could not be saved is sent when the network is back, and leaves the phone with its user', async () => {
  rememberUser('100001')
  const { name, close } = openFields()
  name.text = '王建国'
  void close()
  await reply(false)
  window.dispatchEvent(new Event('online'))
  await settle()
  expect(asked).toEqual(['name: 王建国', 'name: 王建国'])
  await reply(false)
  // The unsaved text is still stored after two failures; forgetting the user must remove it too.
  expect(localStorage).toHaveLength(2)
  forgetUser()
  expect(localStorage).toHaveLength(0)
})
