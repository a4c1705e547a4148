import { and, asc, count, desc, eq, isNull, sql } from 'drizzle-orm'
import type { PostKind } from '../../../src/features/experts/operations'
import type { SearchResults } from '../../../src/features/search/operations'
import { dateTimeText } from '../../../src/shell/dates'
import type { Search } from '../../search'
import { findOffers } from '../community/findOffers'
import { findDealers } from '../dealers/find'
import { postComments, posts } from '../experts/tables'
import { articles } from '../home/tables'
import { findDiseases } from '../knowledge/find'
import { latestQuotes } from '../market/quotes'
import { markets } from '../market/tables'
import { products, standards } from '../standards/tables'

type Finders = { [Kind in keyof SearchResults]?: (search: Search) => Promise<SearchResults[Kind]> }

/** Finds each kind of content. Kinds that nobody keeps yet have no finder, and nothing is found of them. */
export const finders: Finders = {
  channelresult: findDealers,

  insectpestsresult: findDiseases,

  async technologyresult({ db, matches, most, after }) {
    return db
      .select({ id: articles.id, title: articles.title, content: articles.text, img_content: articles.picture })
      .from(articles)
      .leftJoin(products, eq(products.id, articles.productId))
      .where(and(eq(articles.channel, 'technical'), matches(sql`concat(${products.name}, ' ', ${articles.title})`)))
      .orderBy(desc(articles.releasedAt), desc(articles.id))
      .limit(most)
      .offset(after)
  },

  async stardandresult({ db, matches, most, after }) {
    return db
      .select({ id: standards.id, name: standards.name })
      .from(standards)
      .innerJoin(products, eq(products.id, standards.productId))
      .where(and(isNull(products.ownerId), matches(sql`${products.name} || ${standards.name}`)))
      .orderBy(asc(standards.id))
      .limit(most)
      .offset(after)
  },

  async marketPriceresult({ db, matches, most, after }) {
    const found = await latestQuotes(db, matches(sql`${products.name} || '价格'`))
    return found.slice(after, after + most).map(({ crop, market, price, datetime }) => ({
      type2_name: crop,
      market,
      price: String(price),
      DATETIME: datetime,
    }))
  },

  async marketresult({ db, matches, most, after }) {
    const { id, name, place, thumb } = markets
    return db
      .select({ name, place, thumb })
      .from(markets)
      .where(matches(sql`${name} || ${place}`))
      .orderBy(asc(id))
      .limit(most)
      .offset(after)
  },

  async quanresult(search) {
    const found = await findPosts(search, 1)
    return found.map(({ id, text, pictures, createdAt }) => ({
      id,
      pic: pictures,
      remarks: text,
      create_date: dateTimeText(createdAt),
    }))
  },

  async ansandreplyresult(search) {
    const found = await findPosts(search, 2)
    return found.map(({ id, text, pictures, replies }) => ({
      card_id_md5: id,
      photos: pictures,
      contents: text,
      reply_count: replies,
    }))
  },

  supplyresult: findOffers,
}

const findPosts = ({ db, matches, most, after }: Search, kind: Exclude<PostKind, 3>) =>
  db
    .select({
      id: posts.id,
      text: posts.text,
      pictures: posts.pictures,
      createdAt: posts.createdAt,
      replies: count(postComments.id),
    })
    .from(posts)
    .leftJoin(postComments, eq(postComments.postId, posts.id))
    .where(and(eq(posts.kind, kind), matches(sql`coalesce(${posts.crop}, '') || ' ' || ${posts.text}`)))
    .groupBy(posts.id)
    .orderBy(desc(posts.createdAt))
    .limit(most)
    .offset(after)
