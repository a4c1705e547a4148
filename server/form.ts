import { and, eq, getTableColumns, gt, isNull, type SQL } from 'drizzle-orm'
import type { PgColumn, PgTable, PgUpdateSetSource } from 'drizzle-orm/pg-core'
import type { Changes } from '../src/shell/operation'
import { Refusal } from './refusal'
import type { Database } from './database'
import { countAttempt } from './rateLimit'
import { own } from './own'

/** How many rows of a table a user may have, or how many of those for which the condition is true. */
interface Room {
  most: number
  where?: SQL
  /** What makes room, where rows can't be deleted. */
  remedy?: string
}

/** Tables whose rows say when they were added. */
type Dated = PgTable & { id: PgColumn; createdAt: PgColumn }

type Row<Table extends PgTable> = Table['$inferSelect'] & { id: number }

/** The condition that a row has these values. */
export function whereEqual(table: PgTable, values: object) {
  const columns = getTableColumns(table)
  return and(
    ...Object.entries(values).map(([name, value]) =>
      value === null ? isNull(columns[name]!) : eq(columns[name]!, value),
    ),
  )
}

const undated = (values: object) => Object.fromEntries(Object.entries(values).filter(([name]) => name !== 'createdAt'))

const day = 24 * 60 * 60 * 1000

/** The form from which a request comes: it adds one thing, however often and with whatever corrections it is sent. */
export class Form {
  private isDone = false

  constructor(
    private db: Database,
    private changes: Changes | undefined,
    private user: number | null,
    private client: string,
    /** The id of the row that an earlier request of the form added, the reply to which got lost. */
    public added?: number,
  ) {}

  /**
   * For what is never meant twice, such as a question. A user who didn't get the reply may leave the page and send the
   * same from a new form, with another idempotency key: equal values on the same day count as the row that exists.
   * `which` compares what the thing has in other tables.
   */
  async recognise<Table extends Dated>(table: Table, values: Table['$inferInsert'], which?: SQL) {
    if (this.added) return
    const [before] = await this.db
      .select({ id: table.id })
      .from(table as PgTable)
      .where(and(whereEqual(table, undated(values)), which, gt(table.createdAt, new Date(Date.now() - day))))
      .limit(1)
    this.added = before?.id as number | undefined
  }

  /**
   * Adds a row, or puts the values into the one that the form has added, which stays as old as it is. If that was deleted
   * meanwhile, the form adds another one. What is read as a whole needs a limit that no farm meets, or one user's
   * thousands hold up the others.
   */
  async add<Table extends PgTable & { id: PgColumn }>(table: Table, values: Table['$inferInsert'], room?: Room) {
    if (this.changes !== 'correctable') throw new Error('Only the form of a correctable operation adds something')
    // The id of the first row would overwrite another user's row in the second table.
    if (this.isDone) throw new Error('A form adds one thing')
    this.isDone = true
    const row = (await this.correct(table, values)) ?? (await this.insert(table, values, room))
    this.added = row.id
    return row
  }

  private async correct<Table extends PgTable & { id: PgColumn }>(table: Table, values: Table['$inferInsert']) {
    if (this.added === undefined) return
    const corrected = await this.db
      .update(table)
      .set(undated(values) as PgUpdateSetSource<Table>)
      .where(eq(table.id, this.added))
      .returning()
    return (corrected as Row<Table>[])[0]
  }

  private async insert<Table extends PgTable>(table: Table, values: Table['$inferInsert'], room?: Room) {
    if (this.user !== null) await this.demandRoom(this.user, table, room)
    const added = await this.db.insert(table).values(values).returning()
    return (added as Row<Table>[])[0]!
  }

  private async demandRoom(user: number, table: PgTable, room?: Room) {
    // A rate limit that no user meets, so that no script fills the disk.
    await countAttempt(this.db, { name: `things added by ${this.client}`, most: 1000, minutes: 24 * 60 })
    if (room && (await own(this.db, user, table).count(room.where)) >= room.most) {
      throw new Refusal(0, `最多保存${room.most}条，请先${room.remedy ?? '删除'}不再需要的`)
    }
  }
}
