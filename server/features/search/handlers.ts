/*
 * Answers the requests of the search feature: the history of past terms, two sets of fixed
 * suggestions, and the search itself. The history lives in searchTerms, one row per user, tag and
 * text, whose searchedAt is renewed when the term comes again; reads sort by that time, so
 * renewing a row also moves it to the front. A search is first turned into an understood query and
 * then goes to findAll for every kind or to find for a single one.
 */
import { desc, eq } from 'drizzle-orm'
import {
  clearSearchHistory,
  listHotSearchWords,
  loadSearchHistory,
  loadSearchLabels,
  loadWholeSearchHistory,
  recordSearchTerm,
  searchAll,
  searchKind,
  searchLists,
  touchSearchHistoryEntry,
  type SearchKind,
} from '../../../src/features/search/operations'
import { shanghai } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { countAttempt } from '../../rateLimit'
import { find, findAll, understand } from './find'
import { searchTerms } from './tables'

/** What growers ask, month by month from January on, and at any time. They are never taken from users' own searches. */
const hotWords = {
  months: [
    ['灰霉病', '草莓白粉病', '大棚保温', '连阴天', '二氧化碳施肥'],
    ['果树修剪', '放风', '灰霉病', '番茄定植', '西瓜嫁接'],
    ['石硫合剂', '晚霜', '梨木虱', '霜霉病', '人工授粉'],
    ['疏花疏果', '遮阳网', '霜霉病', '白粉病', '梨木虱'],
    ['红蜘蛛', '樱桃裂果', '黑星病', '白粉病', '疏果'],
    ['套袋', '轮纹病', '排水沟', '红蜘蛛', '炭疽病'],
    ['闷棚', '暴雨', '褐斑病', '霜霉病', '线虫'],
    ['烟粉虱', '秋番茄', '葡萄采收', '褐斑病', '炭疽病'],
    ['草莓定植', '施基肥', '烟粉虱', '白粉病', '炭疽病'],
    ['苹果采收', '保温被', '灰霉病', '蓟马', '施基肥'],
    ['涂白', '浇冻水', '灰霉病', '白粉病', '保温被'],
    ['大棚保温', '灰霉病', '清园', '二氧化碳施肥', '连阴天'],
  ],
  always: ['番茄价格', '寿光蔬菜批发市场'],
}

/** What growers plant next, and so look for among the registered varieties. */
const seedLabels = ['番茄', '黄瓜', '辣椒', '西瓜', '甜瓜', '茄子', '马铃薯', '花生']

export const handlers = [
  handle(recordSearchTerm, async ({ fields, user, client, db }) => {
    const { business_tag: tag, content } = fields
    // The unique index has a limited size for a row, and no search text is that long.
    if (!content || content.length > 200 || tag.length > 50) throw new Refusal(0, '请输入有效内容')
    // The count is kept by client, not by user, over 24 * 60 = 1440 minutes. It comes after the
    // check above, so refused input doesn't use it up.
    await countAttempt(db, { name: `search terms of ${client}`, most: 1000, minutes: 24 * 60 })
    const searchedAt = new Date()
    // Searching 番茄, 黄瓜, 番茄 under one tag leaves two rows, with 番茄 the later. Without the conflict
    // clause the second 番茄 would break the unique index.
    await db
      .insert(searchTerms)
      .values({ userId: user, tag, content, searchedAt })
      .onConflictDoUpdate({ target: [searchTerms.userId, searchTerms.tag, searchTerms.content], set: { searchedAt } })
    return ''
  }),

  // One answer to both: they share their address.
  handle<typeof loadSearchHistory | typeof loadWholeSearchHistory>(loadSearchHistory, async ({ fields, user, db }) => {
    const { id: aid, content, tag, searchedAt } = searchTerms
    const history = own(db, user, searchTerms)
    // The shape depends on the tag. Without one, entries carry the aid that touching an entry
    // needs; with one, they hold their text alone.
    if (!fields.tag) {
      return { user_query_history: { userList: await history.select({ aid, content }).orderBy(desc(searchedAt)) } }
    }
    const found = await history.select({ content }, eq(tag, fields.tag)).orderBy(desc(searchedAt))
    return found.length ? found : ''
  }),

  handle(touchSearchHistoryEntry, async ({ fields, user, db }) => {
    await own(db, user, searchTerms).update(fields.id, { searchedAt: new Date() })
    return ''
  }),

  handle(loadSearchLabels, ({ fields }) =>
    fields.business_tag === 'tag_seed_add' ? { tag_lable_info: seedLabels.map((content) => ({ content })) } : '',
  ),

  handle(clearSearchHistory, async ({ fields, user, db }) => {
    await own(db, user, searchTerms).remove(eq(searchTerms.tag, fields.tag))
    return ''
  }),

  handle(listHotSearchWords, () =>
    [...hotWords.months[shanghai().month()]!, ...hotWords.always].map((content) => ({ content })),
  ),

  // One answer to both: they share their address.
  handle<typeof searchAll | typeof searchKind>(searchAll, async ({ fields, user, db }) => {
    const page = { most: Math.min(wholeNumber(fields.size), 50), after: wholeNumber(fields.start) }
    const kind = wholeNumber(fields.type)
    // Zero passes, since it asks for all kinds. Any other number must be a key of searchLists,
    // because the cast to SearchKind below checks nothing when it runs.
    if (kind && !(kind in searchLists)) throw new Refusal(0, '请求有误', 400)
    const understood = await understand(db, fields.keyWord, user)
    if (!kind) return findAll(db, understood, page)
    // One kind goes in, so the first result is the only one.
    const [found] = await find(db, understood, [kind as SearchKind], page)
    return found!.rows
  }),
]
