import { sql } from 'drizzle-orm'
import { date, index, integer, numeric, pgTable, text } from 'drizzle-orm/pg-core'
import { charactersOf } from '../../search'
import { posts } from '../experts/tables'

/** What a post of supply and demand says of the goods; the post itself describes and shows them. */
export const offers = pgTable(
  'offers',
  {
    postId: integer()
      .primaryKey()
      .references(() => posts.id, { onDelete: 'cascade' }),
    /** Such as "普罗旺斯番茄"; the post names the crop. */
    name: text().notNull(),
    /** Whether the goods are there, come later or are wanted, such as "现货供应". */
    cargoType: text().notNull(),
    /** In yuan for a jin. */
    price: numeric({ precision: 8, scale: 2, mode: 'number' }).notNull(),
    /** In jin: the least that is sold at once, and all there is. */
    leastQuantity: integer().notNull(),
    quantity: integer().notNull(),
    shipsFrom: text().notNull(),
    logistics: text().notNull(),
    firstDay: date().notNull(),
    lastDay: date().notNull(),
    phone: text().notNull(),
  },
  (table) => [index('offers_search').using('gin', charactersOf(sql`${table.name}`))],
)
