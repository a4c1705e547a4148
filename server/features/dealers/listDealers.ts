import { asc, lt, type SQL } from 'drizzle-orm'
import { rowsBefore } from '../../fields'
import type { Database } from '../../database'
import { dealers } from './tables'

/** What lists say of a dealer whom the user knows, and of others. */
export const known = { id: dealers.id, companyName: dealers.name, contactPhone: dealers.phone }
export const listed = { ...known, companyAddress: dealers.address }

export const pageSize = 10

/** A page of the dealers for whom the condition holds. */
export const listDealers = (db: Database, which: SQL | undefined, page: string, firstPage: 0 | 1 = 0) =>
  db
    .select(listed)
    .from(dealers)
    .where(which)
    .orderBy(asc(dealers.id))
    .limit(pageSize)
    .offset(rowsBefore(page, pageSize, firstPage))

/** The demo's dealers stand below the first id that the database gives by itself. */
export const hasDemoDealers = async (db: Database) => Boolean(await db.$count(dealers, lt(dealers.id, 1001)))
