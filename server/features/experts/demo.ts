import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { phoneOfNobody } from '../../madeUp'
import { users } from '../../tables'
import { profiles } from '../profile/tables'
import { advisers } from './advisers'
import { experts, follows, postComments, postLikes, posts } from './tables'

const hour = 60 * 60 * 1000
const ago = (hours: number) => new Date(Date.now() - hours * hour)

const neighbours = [
  { id: 100011, name: '李秀兰', headPicture: '/li-xiulan.png', farmAddress: '山东省潍坊市寿光市洛城街道' },
  { id: 100012, name: '张大勇', headPicture: '/zhang-dayong.png', farmAddress: '山东省潍坊市寿光市稻田镇' },
  { id: 100013, name: '赵玉梅', headPicture: '/zhao-yumei.png', farmAddress: '山东省潍坊市寿光市孙家集街道' },
  { id: 100014, name: '孙老根', headPicture: '/sun-laogen.png', farmAddress: '山东省潍坊市寿光市文家街道' },
]
const [li, zhang, zhao, sun] = neighbours.map(({ id }) => id) as [number, number, number, number]

/** Tells what the farmers of one village write to each other. */
export async function fill(db: Database) {
  const people = [
    ...neighbours,
    // They have a phone and no password, so whoever runs the servers can let them in with a new one.
    ...advisers.map((adviser) => ({ ...adviser, id: adviser.userId, phone: phoneOfNobody(adviser.userId) })),
  ]
  await db.insert(users).values(people.map((person) => ({ ...person, createdAt: ago(24 * 200) })))
  await db.insert(profiles).values(people.map(({ id: userId, farmAddress }) => ({ userId, farmAddress })))
  await db.insert(experts).values(advisers)
  await db.insert(posts).values([
    {
      id: 101,
      kind: 1,
      authorId: li,
      text: '今天头茬草莓开园，个头匀，甜度测了 12 度。周末来棚里摘的乡亲，记得早上来，露水下去最好吃。',
      pictures: 'post-strawberries.jpg,post-strawberry-field.jpg,post-basket.jpg,post-greenhouse.jpg',
      createdAt: ago(3),
    },
    {
      id: 102,
      kind: 1,
      authorId: sun,
      text: '夜里零下 5 度，苗床上加了一层小拱棚，早上看苗都精神。大家也留意天气。',
      createdAt: ago(20),
    },
    {
      id: 103,
      kind: 2,
      authorId: zhang,
      text: '番茄下部叶子发黄，叶背有灰色的霉层，是叶霉病吗？现在坐果期，用什么药不影响采收？',
      pictures: 'post-tomato-leaves.jpg,post-tomato-row.jpg',
      crop: '番茄',
      expertId: 101,
      createdAt: ago(6),
    },
    {
      id: 105,
      kind: 2,
      authorId: demoUser.id,
      text: '番茄第二穗果有几个果顶发黑、凹下去，摸着是硬的。前阵子连阴天，是病还是缺肥？要不要打药？',
      pictures: 'post-tomato-tips.jpg,post-tomato-row.jpg',
      crop: '番茄',
      expertId: 101,
      createdAt: ago(24 * 12),
    },
    {
      id: 106,
      kind: 1,
      authorId: demoUser.id,
      text: '番茄今天整枝打杈，第一穗果开始转色，过两天就能开园了。',
      pictures: 'indoors/tomato.jpg',
      createdAt: ago(27),
    },
  ])
  await db
    .insert(postLikes)
    .values([
      ...[zhang, zhao, sun].map((userId) => ({ postId: 101, userId })),
      ...[li, demoUser.id].map((userId) => ({ postId: 102, userId })),
      { postId: 103, userId: sun },
    ])
  await db.insert(postComments).values([
    { postId: 101, authorId: zhao, text: '给我留两筐，周六过去', createdAt: ago(2.5) },
    { postId: 101, authorId: demoUser.id, text: '这个品种是红颜吧？看着真喜人', createdAt: ago(2) },
    { postId: 106, authorId: zhao, text: '开园了给我留两箱，孩子就爱吃沙瓤的', createdAt: ago(4) },
    { postId: 103, authorId: sun, text: '先把下部老叶打掉，通通风', createdAt: ago(5) },
    {
      postId: 105,
      authorId: 100021,
      text: '果顶发黑、凹陷、发硬，是缺钙引起的脐腐病，不传染，不用打杀菌剂。摘掉病果，浇水要匀，不要忽干忽湿；叶面喷 0.3% 硝酸钙，7 天一次，连喷 2 到 3 次，这段时间少施铵态氮肥。',
      createdAt: ago(24 * 12 - 3),
    },
  ])
  await db.insert(follows).values([
    { userId: demoUser.id, followedId: 100021 },
    { userId: li, followedId: demoUser.id },
  ])
}
