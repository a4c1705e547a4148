import { asc, type SQL } from 'drizzle-orm'
import { rowsBefore } from '../../answer'
import type { Database } from '../../database'
import type { Search } from '../../search'
import { aboutDealer, dealers } from './tables'

/** Dealers in the results of a search for everything. */
export const findDealers = ({ db, matches, order, most, after }: Search) =>
  db
    .select({
      id: dealers.id,
      company_name: dealers.name,
      company_address: dealers.address,
      legal_person: dealers.legalPerson,
    })
    .from(dealers)
    .where(matches(aboutDealer))
    .orderBy(...order(aboutDealer, asc(dealers.id)))
    .limit(most)
    .offset(after)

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
