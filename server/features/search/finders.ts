import { and, asc, desc, eq, isNull, sql } from 'drizzle-orm'
import type { PostKind } from '../../../src/features/experts/operations'
import type { SearchResults } from '../../../src/features/search/operations'
import { dateTimeText } from '../../../src/shell/dates'
import type { Search } from '../../search'
import { findOffers } from '../community/findOffers'
import { findDealers } from '../dealers/find'
import { aboutPost, postComments, posts } from '../experts/tables'
import { findGuidance } from '../home/guidance'
import { findDiseases } from '../knowledge/find'
import { latestQuotes } from '../market/quotes'
import { markets } from '../market/tables'
import { products, standards } from '../standards/tables'

type Finders = { [Kind in keyof SearchResults]: (search: Search) => Promise<SearchResults[Kind]> }

/** Finds each kind of content. */
export const finders: Finders = {
  channelresult: findDealers,

  insectpestsresult: findDiseases,

  technologyresult: findGuidance,

  async stardandresult({ db, matches, order, most, after }) {
    const about = sql`${products.name} || ${standards.name}`
    return db
      .select({ id: standards.id, name: standards.name })
      .from(standards)
      .innerJoin(products, eq(products.id, standards.productId))
      .where(and(isNull(products.ownerId), matches(about)))
      .orderBy(...order(about, asc(standards.id)))
      .limit(most)
      .offset(after)
  },

  async marketPriceresult({ db, matches, most, after }) {
    const found = await latestQuotes(db, matches(sql`${products.name}`))
    return found.slice(after, after + most).map(({ crop, market, price, datetime }) => ({
      type2_name: crop,
      market,
      price: String(price),
      DATETIME: datetime,
    }))
  },

  async marketresult({ db, matches, order, most, after }) {
    const { id, name, place, thumb, description } = markets
    const about = sql`concat_ws(' ', ${name}, ${place}, ${description})`
    return db
      .select({ name, place, thumb })
      .from(markets)
      .where(matches(about))
      .orderBy(...order(about, asc(id)))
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

const findPosts = ({ db, matches, order, most, after }: Search, kind: Exclude<PostKind, 3>) =>
  db
    .select({
      id: posts.id,
      text: posts.text,
      pictures: posts.pictures,
      createdAt: posts.createdAt,
      replies: db.$count(postComments, eq(postComments.postId, posts.id)),
    })
    .from(posts)
    .where(and(eq(posts.kind, kind), matches(aboutPost)))
    .orderBy(...order(aboutPost, desc(posts.createdAt), desc(posts.id)))
    .limit(most)
    .offset(after)
