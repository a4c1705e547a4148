import { doublePrecision, index, integer, pgTable, text } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** What users say about themselves, beside the name and picture by which everybody knows them. Who has no row says nothing. */
export const profiles = pgTable('profiles', {
  userId: integer()
    .primaryKey()
    .references(() => users.id, { onDelete: 'cascade' }),
  /** The line under the name. */
  signature: text().notNull().default(''),
  farmName: text().notNull().default(''),
  farmAddress: text().notNull().default(''),
  contact: text().notNull().default(''),
  /** Where to reach them, and nothing by which they sign in. */
  weixin: text().notNull().default(''),
  bankNumber: text().notNull().default(''),
})

/** The farms and companies that users run. */
export const enterprises = pgTable(
  'enterprises',
  {
    /** Those of the demo data stand below 1001. */
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    ownerId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    name: text().notNull(),
    contact: text().notNull().default(''),
    phone: text().notNull().default(''),
    address: text().notNull().default(''),
    /** A few sentences each, on the company and on what it sells. */
    brief: text().notNull().default(''),
    products: text().notNull().default(''),
    /** A name in the cloud picture store. */
    logo: text().notNull().default(''),
  },
  (table) => [index().on(table.ownerId)],
)

/** What an enterprise sells in its small shop. */
export const farmGoods = pgTable(
  'farm_goods',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    enterpriseId: integer()
      .notNull()
      .references(() => enterprises.id, { onDelete: 'cascade' }),
    title: text().notNull(),
    /** A name in the cloud picture store, or a path among the catalogue's pictures. */
    picture: text().notNull(),
    /** Yuan per kilogram. */
    price: doublePrecision().notNull(),
  },
  (table) => [index().on(table.enterpriseId)],
)
