import { sql } from 'drizzle-orm'
import { index, integer, pgTable, real, text, unique, uniqueIndex, type AnyPgColumn } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** What kinds of crops there are, in two levels. */
export const cropClasses = pgTable(
  'crop_classes',
  {
    /** From 9001 up, so that none is a crop's id, too. */
    id: integer().primaryKey(),
    /** Missing on the upper level. */
    parentId: integer().references((): AnyPgColumn => cropClasses.id),
    name: text().notNull(),
  },
  (table) => [index().on(table.parentId)],
)

/** The crops of the catalogue, which have no owner, and those that users made or copied for themselves. */
export const products = pgTable(
  'products',
  {
    /** Apps tell users' own products by their seven digits; the catalogue's have up to four. */
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1000101 }),
    ownerId: integer().references(() => users.id, { onDelete: 'cascade' }),
    /** The catalogue's crop that it copies. */
    refId: integer().references((): AnyPgColumn => products.id),
    /** On the lower level; only the catalogue's crops have one. */
    classId: integer().references(() => cropClasses.id),
    name: text().notNull(),
    scientificName: text().notNull().default(''),
    /** The name of an upload, or the longer path of a picture of the catalogue. */
    picture: text().notNull(),
    /** For how many days the harvest keeps. */
    shelfLife: integer(),
  },
  (table) => [
    unique().on(table.ownerId, table.refId),
    uniqueIndex()
      .on(table.name)
      .where(sql`${table.ownerId} is null`),
    index().on(table.classId),
    index().on(table.refId),
  ],
)

/** A crop's life in stages; all its standards go by the same ones. */
export const stages = pgTable(
  'stages',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    productId: integer()
      .notNull()
      .references(() => products.id, { onDelete: 'cascade' }),
    name: text().notNull(),
    days: integer().notNull(),
    /** Orders a product's stages; users choose it, so there may be gaps. */
    position: integer().notNull(),
    /** The day of each year on which it begins, counted from 1; only the catalogue's trees and vines have it. */
    yearDay: integer(),
    /** The catalogue's stage that it copies, whatever its name is now. */
    refId: integer().references((): AnyPgColumn => stages.id, { onDelete: 'set null' }),
  },
  (table) => [unique().on(table.productId, table.name), index().on(table.refId)],
)

/** What a crop wants of its surroundings during a stage: a row for each factor that is measured. */
export const stageRanges = pgTable(
  'stage_ranges',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    stageId: integer()
      .notNull()
      .references(() => stages.id, { onDelete: 'cascade' }),
    /** The factor's name, such as 空气温度. */
    factor: text().notNull(),
    /** From 0 to 0 where it isn't set. */
    min: real().notNull().default(0),
    max: real().notNull().default(0),
  },
  (table) => [unique().on(table.stageId, table.factor)],
)

/** A way of growing a crop. Those of the catalogue's crops are open to every user, and read-only. */
export const standards = pgTable(
  'standards',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    productId: integer()
      .notNull()
      .references(() => products.id, { onDelete: 'cascade' }),
    name: text().notNull(),
    /** Places in the lists of classes and environments, counted from 1. */
    classNumber: integer().notNull(),
    environmentNumber: integer().notNull(),
    /** When a planting may begin, such as "7月25日到8月20日"; empty where any day will do, and for copies. */
    season: text().notNull().default(''),
    /** The standard for everybody that it copies, whatever its name is now. */
    refId: integer().references((): AnyPgColumn => standards.id, { onDelete: 'set null' }),
    /** A digest of the work that the catalogue's standard asks for. A copy keeps that of what it was made of. */
    version: text().notNull().default(''),
  },
  (table) => [
    unique().on(table.productId, table.name),
    unique().on(table.productId, table.refId),
    index().on(table.refId),
  ],
)

/** Work that a standard asks for in a stage. */
export const farmOperations = pgTable(
  'farm_operations',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    standardId: integer()
      .notNull()
      .references(() => standards.id, { onDelete: 'cascade' }),
    stageId: integer()
      .notNull()
      .references(() => stages.id, { onDelete: 'cascade' }),
    /** 农艺, 植保 or 土壤. */
    category: text().notNull(),
    name: text().notNull(),
    /** A path on the image host. */
    icon: text().notNull(),
    /** The first and the last day, counted from 1 on the stage's first. */
    startDay: integer().notNull(),
    endDay: integer().notNull(),
    /** It is done again every so many days; 0 for work that is done once. */
    cycle: integer().notNull(),
    hours: real().notNull(),
    machine: text().notNull(),
    inputs: text().notNull(),
    /** The months in which it is done, such as "10-4" from October to April; empty where any will do. */
    months: text().notNull().default(''),
    /** How it is to be done. */
    requirement: text().notNull(),
    /** The names of uploads, joined with ",". */
    photos: text().notNull(),
  },
  (table) => [index().on(table.standardId), index().on(table.stageId)],
)
