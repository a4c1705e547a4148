import type { Database } from '../../database'
import { own } from '../../own'
import { traceSettings } from './tables'

const everything = { showsBrief: true, showsShop: true, takesMessages: true, showsContact: true }

/** What a grower's trace pages show of them. */
export const readPageSettings = async (db: Database, grower: number) =>
  (await own(db, grower, traceSettings).find()) ?? everything
