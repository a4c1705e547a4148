import { boolean, index, integer, numeric, pgTable, text } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** The line of devices that something belongs to: 0 青瞭, 1 青庐, 2 青卫, 3 青畴, 4 others. */
const line = () => integer().notNull()
const yuan = () => numeric({ precision: 10, scale: 2, mode: 'number' }).notNull()

export const shopGoods = pgTable('shop_goods', {
  id: integer().primaryKey().generatedByDefaultAsIdentity(),
  line: line(),
  name: text().notNull(),
  price: yuan(),
  freight: yuan(),
  sold: integer().notNull(),
  stock: integer().notNull(),
  /** Pictures are paths on the image host. */
  picture: text().notNull(),
  /** HTML. */
  description: text().notNull(),
})

/** Services that make more of a device. */
export const shopPackages = pgTable('shop_packages', {
  id: integer().primaryKey().generatedByDefaultAsIdentity(),
  line: line(),
  name: text().notNull(),
  summary: text().notNull(),
  price: yuan(),
  icon: text().notNull(),
  picture: text().notNull(),
  /** HTML. */
  description: text().notNull(),
})

export const shippingAddresses = pgTable(
  'shipping_addresses',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity(),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    consignee: text().notNull(),
    phone: text().notNull(),
    /** Province, city and area, as the app wrote them. */
    region: text().notNull(),
    street: text().notNull(),
    postCode: text().notNull(),
    /** The one of the user's addresses to which printed trace codes are sent. */
    takesLabels: boolean().notNull().default(false),
  },
  (table) => [index().on(table.userId)],
)
