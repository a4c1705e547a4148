import { index, integer, pgTable, text, unique } from 'drizzle-orm/pg-core'
import { products } from '../standards/tables'

export const kinds = ['disease', 'pest', 'soil', 'stress', 'deficiency', 'variety', 'case'] as const
export type Kind = (typeof kinds)[number]

/** The app numbers them by their places here, from 1. */
export const disorderFlags: Kind[] = ['soil', 'stress', 'deficiency']

/** What is known of the catalogue's crops. The texts mean by each kind what `records.ts` says of it. */
export const knowledgeEntries = pgTable(
  'knowledge_entries',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    productId: integer()
      .notNull()
      .references(() => products.id, { onDelete: 'cascade' }),
    kind: text({ enum: kinds }).notNull(),
    /** Without the crop's. */
    name: text().notNull(),
    brief: text().notNull(),
    /** A variety's habit; what a difficult case is about. */
    symptom: text().notNull(),
    /** How to feed a variety. */
    cause: text().notNull(),
    /** A variety's features. */
    control: text().notNull(),
    etiology: text().notNull(),
    picture: text().notNull(),
  },
  (table) => [unique().on(table.productId, table.kind, table.name)],
)

/** What helps against a disease or a pest, the best first. */
export const knowledgeMedicines = pgTable(
  'knowledge_medicines',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    entryId: integer()
      .notNull()
      .references(() => knowledgeEntries.id, { onDelete: 'cascade' }),
    contents: text().notNull(),
    activeIngredient: text().notNull(),
    dosageForm: text().notNull(),
    toxicity: text().notNull(),
    dosage: text().notNull(),
  },
  (table) => [index().on(table.entryId)],
)

/** What helps against trouble with soil, stress or food, by the way in which it is applied. */
export const knowledgePlans = pgTable(
  'knowledge_plans',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    entryId: integer()
      .notNull()
      .references(() => knowledgeEntries.id, { onDelete: 'cascade' }),
    mode: text().notNull(),
    detail: text().notNull(),
  },
  (table) => [index().on(table.entryId)],
)
