import { customType, pgTable, text } from 'drizzle-orm/pg-core'

const bytes = customType<{ data: Uint8Array<ArrayBuffer> }>({ dataType: () => 'bytea' })

/** What users uploaded, in the two sizes in which the app shows it. */
export const uploads = pgTable('uploads', {
  name: text().primaryKey(),
  full: bytes().notNull(),
  thumbnail: bytes().notNull(),
})
