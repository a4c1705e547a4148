/*
 * Puts the share sheet on a page of its own and follows a tap on a target to its end: a share that
 * fails and is tried again, a link that is only copied, and a refusal where the text is empty.
 * `openSheet` gathers the number that each result event carries, and the tests compare these at
 * the end.
 */
import { h, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { eventually, openPhone } from '../../tests/harness/phone'

async function openSheet() {
  const sheet = ref()
  const results: unknown[] = []
  const phone = await openPhone({
    page: async () => {
      const { default: ShareSheet } = await import('./ShareSheet.vue')
      const onShareTypeResult = ({ content }: { content: number }) => results.push(content)
      return { default: () => h(ShareSheet, { ref: sheet, showInfo: true, onShareTypeResult }) }
    },
  })
  // The page imports the component asynchronously, and its methods can't be called before it is
  // mounted.
  await eventually(() => expect(sheet.value).toBeTruthy())
  sheet.value.getSharingList()
  return { phone, sheet, results }
}

const content = {
  shareTitle: '自家黄瓜',
  shareText: '今早采的',
  shareImageUrl: '',
  shareHref: 'https://example.com/h5//pages/a?id=1',
}

test('a link goes to the chosen app, and the sheet stays for another try', async () => {
  const { phone, sheet, results } = await openSheet()
  // Turns down the first share and accepts those after it.
  const share = vi.fn().mockRejectedValueOnce(new Error('closed')).mockResolvedValue(undefined)
  vi.stubGlobal('navigator', Object.assign(Object.create(navigator), { share }))

  sheet.value.showBottomPopup(content)
  await phone.see(/微信\s*朋友圈\s*QQ/)
  await phone.tap('QQ')
  await phone.see('取消分享')
  await phone.tap('确定')
  await phone.tap('朋友圈')
  await phone.see('分享成功')
  expect(share).toHaveBeenLastCalledWith({ title: '自家黄瓜', text: '今早采的', url: content.shareHref })
  // 0 for QQ, which failed, then 1 for 朋友圈.
  expect(results).toEqual([0, 1])
})

test('where a browser can only copy the link, the app doesn’t claim that it was shared', async () => {
  const { phone, sheet, results } = await openSheet()
  sheet.value.showBottomPopup(content)
  await phone.tap('微信')
  await phone.tap('复制链接')
  await phone.see('链接已复制，请打开微信粘贴给好友')
  await phone.dontSee('分享成功')
  // A copied link reports 0, as a failed share does.
  expect(results).toEqual([0])
})

test('there must be something to share', async () => {
  const { phone, sheet, results } = await openSheet()
  sheet.value.showBottomPopup({ ...content, shareText: '' })
  await phone.tap('微信')
  await phone.see('分享内容不能为空')
  expect(results).toEqual([])
})
