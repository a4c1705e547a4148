import { asc } from 'drizzle-orm'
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
