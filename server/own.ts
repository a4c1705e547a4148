import { and, eq, inArray, is, SQL, type ColumnsSelection, type InferSelectModel } from 'drizzle-orm'
import {
  getTableConfig,
  type PgColumn,
  type PgSelectBase,
  type PgSelectWithout,
  type PgTable,
  type PgUpdateSetSource,
  type SelectedFields,
} from 'drizzle-orm/pg-core'
import type { GetSelectTableName, GetSelectTableSelection, SelectMode } from 'drizzle-orm/query-builders/select.types'
import { wholeNumber } from './fields'
import { Refusal } from './refusal'
import type { Database } from './database'
import { users } from './tables'

/** An id as it came in a field, or any other condition. */
type Which = string | number | SQL

/** A query to which only conditions can't be added any more. */
type OwnQuery<Table extends PgTable, Fields extends ColumnsSelection, Mode extends SelectMode> = PgSelectWithout<
  PgSelectBase<GetSelectTableName<Table>, Fields, Mode>,
  false,
  'where'
>

/** The default limit of a query: no page shows more, and one user's thousands of rows don't slow down the others. */
const mostRows = 500

/**
 * A user's own rows, as in `own(db, user, farmTasks).get(fields.taskid)`: no query finds another user's.
 * The foreign keys tell whose a row is: it names its user, or belongs to a row that does. Where a table names several
 * users, `owner` is the column that counts.
 */
export function own<Table extends PgTable>(db: Database, user: number, table: Table, owner?: PgColumn) {
  type Row = InferSelectModel<Table>
  const whereTheirs = owner ? eq(owner, user) : whereOwnedBy(db, user, table)
  if (!whereTheirs) throw new Error(`Nobody owns the rows of ${getTableConfig(table).name}, or several users do`)
  const where = (which?: Which) =>
    and(whereTheirs, which === undefined || is(which, SQL) ? which : whereId(table, which))!

  const rows = {
    /** The condition alone, for a query that begins at another table. */
    where,

    /** A query like any other: it can be ordered, joined, limited and locked. */
    list: (which?: Which) =>
      db
        .select()
        .from<Table>(table as never)
        .where(where(which))
        .limit(mostRows) as unknown as OwnQuery<Table, GetSelectTableSelection<Table>, 'single'>,

    /** The same with some of the columns, or with those of the tables that it joins. */
    select: <Fields extends SelectedFields>(fields: Fields, which?: Which) =>
      db
        .select(fields as SelectedFields)
        .from<Table>(table as never)
        .where(where(which))
        .limit(mostRows) as unknown as OwnQuery<Table, Fields, 'partial'>,

    async find(which?: Which): Promise<Row | undefined> {
      const [found] = await rows.list(which).limit(1)
      return found as Row | undefined
    },

    /** Refuses in the same words whether the row is another user's or doesn't exist, so that ids can't be probed. */
    async get(which?: Which, refusal = notFound): Promise<Row> {
      const found = await rows.find(which)
      if (!found) throw new Refusal(0, refusal)
      return found
    },

    count: (which?: Which) => db.$count(table, where(which)),

    /** Gives the rows that it changed. Where none has the id, it refuses as `get` does; a condition may find none. */
    update: async (which: Which, values: PgUpdateSetSource<Table>, refusal?: string) =>
      demandFound(which, (await db.update(table).set(values).where(where(which)).returning()) as Row[], refusal),

    /** The same for the rows that it removes. */
    remove: async (which: Which, refusal?: string) =>
      demandFound(which, (await db.delete(table).where(where(which)).returning()) as Row[], refusal),
  }
  return rows
}

const notFound = '没有找到这条记录'

function demandFound<Row>(which: Which, found: Row[], refusal = is(which, SQL) ? '' : notFound) {
  if (refusal && !found.length) throw new Refusal(0, refusal)
  return found
}

/**
 * For rows of all users: catalogues, what users publish, the account of a phone number. Does nothing but mark a query
 * whose author has made sure that no private data of others is in its result.
 */
export const shared = (db: Database) => db

/** The condition that a row, or the row to which it belongs, names this user. */
function whereOwnedBy(db: Database, user: number, table: PgTable): SQL | undefined {
  if (table === users) return eq(users.id, user)
  const names = usersNamedIn(table)
  if (names.length) return names.length === 1 ? eq(names[0]!, user) : undefined
  for (const { columns, foreignTable, foreignColumns } of linksOf(table)) {
    const whereTheirs = foreignTable !== table && whereOwnedBy(db, user, foreignTable)
    if (whereTheirs)
      return inArray(columns[0]!, db.select({ id: foreignColumns[0]! }).from(foreignTable).where(whereTheirs))
  }
}

export const linksOf = (table: PgTable) => getTableConfig(table).foreignKeys.map((key) => key.reference())

/** The columns that hold a user's id. */
export const usersNamedIn = (table: PgTable): PgColumn[] =>
  linksOf(table).flatMap(({ columns, foreignTable }) => (foreignTable === users ? columns : []))

/** Whether the rows of a table belong to users at all. */
export const isOwned = (table: PgTable): boolean =>
  table === users ||
  usersNamedIn(table).length > 0 ||
  linksOf(table).some(({ foreignTable }) => foreignTable !== table && isOwned(foreignTable))

function whereId(table: PgTable, id: string | number): SQL {
  const column = getTableConfig(table).columns.find(({ primary }) => primary)
  if (!column) throw new Error(`${getTableConfig(table).name} has no single id`)
  return eq(column, column.dataType === 'number' ? wholeNumber(String(id)) : String(id))
}
