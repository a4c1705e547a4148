/*
 * Holds conversations with the assistant on its three pages and checks the cards that appear, the
 * fields sent to the server and the pages that a tap leads to. Questions are typed, through the
 * `type` helper or the same steps written out. Some tests cut the network or script a reply, to
 * show what the assistant can do alone and how it treats odd content.
 */
import { expect, test } from 'vitest'
import { openPhone, type Phone } from '../../../tests/harness/phone'
import { searchForAssistant } from './operations'

async function type(phone: Phone, question: string) {
  await phone.tap('打字')
  await phone.type('您想问什么', question)
  await phone.tap('说完了')
}

test('a farmer asks for a price, and taps on from the answer', async () => {
  const phone = await openPhone({ at: '/pages/Guidepage/VoiceSearch' })
  await phone.see('您好，我是小岚，请说出您要查询的内容')
  await type(phone, '番茄多少钱')
  await phone.see('您可以问我以下几个方面的问题', '【语音】番茄多少钱', '番茄现在一斤')
  // Type 0 goes with a question asked outside any topic.
  expect(phone.sent(searchForAssistant)[0]!.fields).toMatchObject({ type: '0', keyWord: '番茄多少钱', size: '20' })

  await phone.tap(/^上海果蔬批发市场/)
  await phone.see('【点击】上海果蔬批发市场', '番茄的最高价格为')
  await phone.tap(/详情$/)
  await phone.isAt('/pages/market/marketDetail/marketDetail?type2name=番茄')
  await phone.tap('返回')

  await type(phone, '黄瓜')
  // This tile comes from the overview of the second question. Its card is labelled with question
  // and tile name joined: 黄瓜 and 病害.
  await phone.tap(/^病害 \(/)
  await phone.see('【点击】黄瓜病害')
  // Each answer shows all of what it is about, whatever was asked since.
  await phone.tap('更多')
  await phone.isAt('/pages/services/search/Hotsearch/Hotsearch?seartype=7&searchKey=番茄多少钱&passagewayType=2')
})

test('a topic holds for the next question only, and stays when no answer came', async () => {
  // Nobody is signed in, so the key of the stored subscriptions ends in `null`. The crop has no
  // prices, hence 暂无数据.
  const phone = await openPhone({
    at: '/pages/Guidepage/Guidepage1',
    storage: { marketList_null: { mySubscribe: [{ type2value: '草莓', img: 'a.png', zzprices: [], price: 'null' }] } },
  })
  await phone.tap('价格')
  await phone.see('关于价格你可以这样问我', '草莓\n暂无数据')
  phone.fails(searchForAssistant)
  await phone.tap('苹果的价格')
  await phone.see('网络连接失败，请稍后重试', '没有收到回答，点一下再问一次')
  phone.recovers(searchForAssistant)
  await phone.tap('苹果的价格')
  await phone.see('苹果现在一斤', '示例数据，不是真实行情')
  await phone.tap('苹果多少钱一斤')
  await phone.rest()
  // The failed question and its repeat both carry topic 7. The answer uses the topic up, so the
  // third question goes out with 0.
  expect(phone.sent(searchForAssistant).map(({ fields }) => fields.type)).toEqual(['7', '7', '0'])
})

test('what neighbours write is shown as they wrote it', async () => {
  const phone = await openPhone({ at: '/pages/Guidepage/VoiceSearch' })
  // The texts hold whole tags and a bare `<`. A detail card's text is HTML, so without escaping
  // they would not appear as written.
  const offer = { id: 1, user_id: 2, pic: '', name: '<i>番茄</i>', remarks: '一级果<b>每斤<2元</b>' }
  phone.answers(searchForAssistant, { code: 1, msg: '', result: { type: 3, yuyin3: '', supplyresult: [offer] } })
  await type(phone, '番茄供求')
  await phone.tap('<i>番茄</i>')
  await phone.see('一级果<b>每斤<2元</b>')
})

test('the first page answers from its own lists, by any name of a crop, and leads to how it is grown', async () => {
  const phone = await openPhone({ at: '/pages/Guidepage/Guidepage' })
  await phone.see('您的农业智能小助手')
  // The page's lists must have arrived before the network goes, because both answers below are
  // made from them.
  await phone.rest()
  phone.network.offline = true
  for (const question of ['西红柿多少钱', '西红柿怎么种']) {
    await phone.tap('说话')
    await phone.type('您想问什么', question)
    await phone.tap('说完了')
  }
  await phone.see('[西红柿]的市场行情', '[西红柿]的种植标准')
  phone.network.offline = false
  await phone.tap(/的种植标准.*详情$/)
  // The question said 西红柿, but the page it leads to uses the crop's other name, 番茄.
  await phone.see('番茄的种植标准', '施基肥--准备期')
  await phone.tap('缓苗期')
  await phone.see('定植--缓苗期')
  expect(phone.page).toMatch(/^\/pages\/Guidepage\/searchProduct\/searchProduct\?pid=\d+$/)
})
