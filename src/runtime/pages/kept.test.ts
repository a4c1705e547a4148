/*
 * Types into forms and looks at where the text ends up: back in its field after a restart, out of
 * sessionStorage once the page is left, and never in a neighbouring form. The first test runs on
 * real pages of the app, the second on a small page built here around `useKept`.
 */
import { expect, test } from 'vitest'
import { h } from 'vue'
import { openPhone } from '../../../tests/harness/phone'

test.each([
  ['/pages/services/service/base/editor/editor', '地块名', '北坡新地'],
  ['/pages/qingchou/device/addDevice?id=QC2402', '设备名称', '东头青畴'],
  ['/pages/wlServices/agricultural/Control/Control', '请输入规则名称', '早上浇水'],
  ['/pages/wlServices/agricultural/Inside/addFertigation?id=SF01', '名称', '东棚水肥机'],
])('what was typed on %s survives a reload, and goes when the page is left', async (page, field, text) => {
  const phone = await openPhone({ at: page, signedIn: true })
  await phone.type(field, text)
  await phone.restart()
  expect(await phone.control(field)).toHaveProperty('value', text)
  await phone.tap('返回')
  await phone.rest()
  // Joins all stored values, so the text would be found under whichever key it was left.
  expect(Object.values(sessionStorage).join()).not.toContain(text)
})

test('two forms that begin with the same record share nothing that is typed', async () => {
  const empty = { phone: '' }
  const phone = await openPhone({
    page: async () => {
      const { useKept } = await import('./kept')
      const Form = {
        props: ['name'],
        setup({ name }: { name: string }) {
          // Both forms start from the very same object, and only the name tells them apart.
          const form = useKept(name, empty)
          const onInput = ({ target }: Event) => (form.value.phone = (target as HTMLInputElement).value)
          return () => h('input', { placeholder: name, value: form.value.phone, onInput })
        },
      }
      return { default: () => ['first', 'second'].map((name) => h(Form, { name })) }
    },
  })
  await phone.type('first', '13800138000')
  expect(await phone.control('first')).toHaveProperty('value', '13800138000')
  expect(await phone.control('second')).toHaveProperty('value', '')
  // Typing has to change a copy, or the next form to start from this record would begin filled in.
  expect(empty.phone).toBe('')
})
