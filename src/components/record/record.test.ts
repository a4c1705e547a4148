/*
 * Checks that a loaded record outlives a failed refresh, first on the gallery page and then with
 * useRecord alone in a bare app.
 */
import { expect, test } from 'vitest'
import { createApp } from 'vue'
import { thisPage } from '@/runtime/pages/events'
import type { OpenPage } from '@/runtime/pages/openPages'
import { openPhone } from '../../../tests/harness/phone'
import { useRecord, type LoadedRecord } from './record'

test('a record stays when a refresh fails, and can be asked for again when it never came', async () => {
  const phone = await openPhone({ at: '/gallery?piece=RecordView' })
  await phone.see('第 1 次读取', '这台设备不属于您', '还没有绑定基站')
  await phone.tap('网络')
  phone.pullDown()
  await phone.see('网络连接失败，请稍后重试', '第 1 次读取')
  await phone.tap('网络')
  phone.pullDown()
  await phone.see('第 2 次读取')
})

test('whatever a load throws, its record can be asked for again', async () => {
  let load = () => Promise.resolve('一号棚')
  let record!: LoadedRecord<string>
  const app = createApp({
    setup() {
      record = useRecord(() => load())
      return () => null
    },
  })
  // useRecord listens for page events, so it needs a page even where none is shown.
  app.provide(thisPage, { listeners: {} } as OpenPage)
  app.mount(document.createElement('div'))
  // Waits for the first load, which refresh joins while it is still running.
  await record.refresh()
  load = () => {
    // Thrown before any promise exists; the record must still end as failed, not stay loading.
    throw new TypeError()
  }
  await expect(record.refresh()).rejects.toThrow(TypeError)
  expect(record).toMatchObject({ data: '一号棚', state: 'failed' })
})
