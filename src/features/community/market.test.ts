/*
 * Runs the community on a database with just three accounts, where whatever is read must first
 * have been written through the pages or inserted by the test. Seller, buyer and expert each get a
 * phone of their own, so a text passes from one to another only by way of the servers. The steps
 * build on each other: the offer precedes the call, the question the answer, and the answer the
 * buyer's alert.
 */
import { expect, test } from 'vitest'
import { experts, posts } from '../../../server/features/experts/tables'
import { balances } from '../../../server/features/wallet/tables'
import { hashPassword } from '../../../server/passwords'
import { users } from '../../../server/tables'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'

const password = 'market2027'
/**
 * The same object is a row for the database and the login for `signedIn`, which is why it holds
 * the plain password.
 */
const account = (id: number, name: string, phone: string) => ({ id, name, phone, password })
const seller = account(1, '何春花', '13900000001')
const buyer = account(2, '田满仓', '13900000002')
const expert = account(3, '许明德', '13900000003')

const services = '/pages/services/services'
const inbox = '/pages/services/alerts/alerts'

/** Only these three have an account, and no one has written anything yet. */
async function beginAnew() {
  await db.delete(users)
  const stored = { password: await hashPassword(password), createdAt: new Date() }
  // `stored` is spread last, so its hash replaces the plain password in the row while the account
  // objects keep theirs for signing in.
  await db.insert(users).values([seller, buyer, expert].map((user) => ({ ...user, ...stored })))
  // The expert's id 7 differs from their user id 3: questions name the former, signing in uses the
  // latter.
  await db.insert(experts).values({ id: 7, name: expert.name, userId: expert.id, field: '2' })
  await db.insert(balances).values({ userId: buyer.id, beans: 5 })
}

test('without demo data, neighbours write to the circle, trade, ask an expert, and find it all again', async () => {
  await beginAnew()

  const selling = await openPhone({ at: services, signedIn: seller })
  await selling.tap('圈子')
  await selling.see('还没有人发布')
  await selling.tap('发圈子')
  await selling.tap('发布')
  await selling.see('写点什么再发布吧')
  await selling.type(/今天棚里怎么样/, '头茬白菜砍了，包心真紧')
  await selling.tap('发布')
  await selling.see('发布成功', '头茬白菜砍了')
  await selling.tap('供求信息')
  await selling.tap('发布供求')
  await selling.tap(/^作物/)
  await selling.tap('大白菜')
  await selling.type('价格', '0.8')
  await selling.type('有多少', '5000')
  // The number is filled in from the account and left untouched, so the buyer's call further down
  // must reach it.
  expect(await selling.control('联系电话')).toHaveProperty('value', seller.phone)
  await selling.tap('发布')
  // The title is put together from the form: crop, then quantity 5000, then price 0.8.
  await selling.see('出售大白菜 5000斤，0.8元/斤')

  const buying = await openPhone({ at: services, signedIn: buyer })
  await buying.tap('圈子')
  await buying.tap('评论')
  await buying.type('评论内容', '给我留十棵')
  await buying.tap('发送')
  await buying.see('评论成功')
  await buying.tap('供求信息')
  await buying.tap('供求详情')
  await buying.see('0.8元/斤', '供应量：5000斤', '何春花')
  await buying.tap('聊一聊')
  expect(buying.handedOn).toEqual([`tel:${seller.phone}`])
  await buying.tap('返回')
  await buying.tap('发布供求')
  // Switching to a request renames the fields, so price and quantity are typed under other labels
  // than in the seller's form.
  await buying.tap('求购')
  await buying.tap(/^作物/)
  await buying.tap('大葱')
  await buying.type('想出价格', '1.5')
  await buying.type('要多少', '200')
  await buying.tap('发布')
  await buying.see('求购大葱 200斤，1.5元/斤')
  await buying.tap('专家交流')
  await buying.tap('许明德')
  await buying.tap('向他提问')
  await buying.type(/请尽量详细描述/, '白菜心发黑是什么病？')
  await buying.tap(/选择作物/)
  await buying.tap('大白菜')
  await buying.tap('发布')
  await buying.see('添加成功')

  const answering = await openPhone({ at: inbox, signedIn: expert })
  await answering.tap(/专家问答/)
  await answering.tap('查看田满仓向您提问')
  await answering.see('白菜心发黑是什么病？')
  await answering.type('评论内容', '缺钙引起的干烧心，叶面补钙。')
  await answering.tap('发送')
  await answering.see('回答（1）')

  const reading = await openPhone({ at: inbox, signedIn: buyer })
  await reading.tap(/专家问答/)
  await reading.tap('查看许明德专家回答了您的提问')
  await reading.see('缺钙引起的干烧心')

  // A new phone has nothing left over from the seller's first visit, so the list of their own
  // posts has to be loaded.
  const looking = await openPhone({ at: services, signedIn: seller })
  await looking.tap('圈子')
  await looking.tap('我发布的')
  await looking.see('我的供求', '出售大白菜')
  await looking.tap('头茬白菜砍了，包心真紧')
  await looking.see('给我留十棵')
  await looking.tap('删除')
  await looking.tap('确定')
  await looking.see('删除成功', '您还没有发布圈子')
  // The buyer's question is the 2, the offer and the request are the two 3s. The circle post is
  // gone from the table and not merely from the page.
  expect((await db.select().from(posts)).map(({ kind }) => kind).sort()).toEqual([2, 3, 3])
})

test('an expert finds on their own page what waits for an answer, and only that', async () => {
  await beginAnew()
  const question = { kind: 2 as const, authorId: buyer.id, crop: '大白菜', createdAt: new Date() }
  // Both questions have the same author and crop; only the first names expert 7, so the second
  // must not turn up as waiting for them.
  await db.insert(posts).values([
    { ...question, expertId: 7, text: '白菜什么时候追肥？' },
    { ...question, text: '大棚膜用哪种？' },
  ])
  const phone = await openPhone({ at: services, signedIn: expert })
  await phone.tap('圈子')
  await phone.tap('向我提的问题')
  await phone.see('等您回答（1）')
  await phone.dontSee('大棚膜用哪种')
  await phone.tap('白菜什么时候追肥？')
  await phone.type('评论内容', '包心前追一次。')
  await phone.tap('发送')
  await phone.see('评论成功')
  await phone.tap('返回')
  // Once answered, the question leaves the waiting part, and the heading goes with its last entry,
  // but the question itself can still be found.
  await phone.dontSee('等您回答')
  await phone.see('白菜什么时候追肥？')
})
