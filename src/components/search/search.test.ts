/*
 * Mounts the search bar on a simulated phone and checks three results of a search: what reaches
 * the page's listeners, what the phone stores, and which terms are sent to the server. Searches
 * start from the button, the Enter key, speech, or a method that the page calls on the bar itself.
 * `openSearch` builds the page that the tests share.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { eventually, openPhone } from '../../../tests/harness/phone'
import { recordSearchTerm } from '@/features/search/operations'

/**
 * Hoisted along with the mock. A test changes the `heard` field instead of the object, and the
 * mock reads it on each call, so it must be set before the microphone is tapped.
 */
const speech = vi.hoisted(() => ({ heard: '' }))
vi.mock('@/runtime/phone/speech', () => ({ recognizeSpeech: () => Promise.resolve(speech.heard) }))

/** A page with a search bar; it writes down what reaches it. */
async function openSearch(props: object = {}) {
  const heard = ref<unknown[]>([])
  const bar = ref()
  const phone = await openPhone({
    signedIn: true,
    page: async () => {
      const { default: SearchBar } = await import('./SearchBar.vue')
      // Both listeners write to one list, which keeps their order: a text is a search, a number
      // says that the field was emptied.
      const listeners = {
        onSearch: (text: string) => heard.value.push(text),
        onInputNull: (one: number) => heard.value.push(one),
      }
      return { default: () => h(SearchBar, { ref: bar, ...props, ...listeners }) }
    },
  })
  await phone.control('搜索')
  return { phone, heard, bar }
}

test('searches what was typed, and remembers it once', async () => {
  const { phone, heard, bar } = await openSearch()
  expect(document.activeElement).toBe(await phone.control('输入关键字搜索'))
  for (const term of ['番茄', '黄瓜', '番茄']) {
    await phone.type('输入关键字搜索', term)
    await phone.tap('搜索')
  }
  // The keyboard's own key searches, too.
  await phone.type('输入关键字搜索', ' {Enter}')
  // A lone space is still searched, but `rememberSearch` drops blank texts, so it is missing
  // below.
  expect(heard.value.filter((text) => text !== 1)).toEqual(['番茄', '黄瓜', '番茄', ' '])
  // After two searches the list is 黄瓜, 番茄. The repeated 番茄 is taken from place 1 and put in front,
  // not added again.
  expect(phone.stored('tag_searchall_100001')).toEqual([{ content: '番茄' }, { content: '黄瓜' }])
  expect(phone.sent(recordSearchTerm).map(({ fields }) => fields.content)).toEqual(['番茄', '黄瓜'])

  // Searching from the history leaves the order alone: 黄瓜 stays second.
  bar.value.lishichaxun('黄瓜')
  expect(heard.value.at(-1)).toBe('黄瓜')
  expect(phone.stored('tag_searchall_100001')).toEqual([{ content: '番茄' }, { content: '黄瓜' }])
})

test('each kind has a placeholder and a history of its own', async () => {
  const { phone, heard, bar } = await openSearch({ passagewayType: 2 })
  phone.network.offline = true
  bar.value.chanage('7')
  await phone.type('搜价格', '番茄')
  await phone.tap('搜索')
  // 0 is no key of `searchKinds`, so the bar goes back to searching everything.
  bar.value.chanage(0)
  await phone.type('输入关键字搜索', '')
  expect(phone.stored('tag_searchall_marketPrice_100001')).toEqual([{ content: '番茄' }])
  expect(heard.value).toEqual(['番茄', 1])
})

test('without a history, a bar only searches', async () => {
  const { phone, heard } = await openSearch({ searchType: 1 })
  await phone.type('输入关键字搜索', '番茄')
  await phone.tap('搜索')
  await phone.type('输入关键字搜索', '')
  expect(heard.value).toEqual(['番茄'])
  expect(phone.stored('tag_searchall_100001')).toBeNull()
  expect(phone.sent(recordSearchTerm)).toEqual([])
})

// The emoji takes two UTF-16 units, so cutting by units would leave half of it behind. A single
// character leaves an empty text, which is searched all the same.
test.each([
  ['番茄叶霉病。', '番茄叶霉病'],
  ['好', ''],
  ['草莓🍓', '草莓'],
])('of %s, which the phone heard, all but the last character is searched', async (spoken, searched) => {
  const { phone, heard } = await openSearch({ passagewayType: 2 })
  speech.heard = spoken
  await phone.tap('语音搜索')
  await eventually(() => expect(heard.value).toEqual([searched]))
  expect(await phone.control('输入关键字搜索')).toHaveProperty('value', searched)
  expect(phone.stored('tag_searchall_100001')).toBeNull()
})
