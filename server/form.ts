import type { PgColumn, PgTable, PgUpdateSetSource } from 'drizzle-orm/pg-core'
import type { Changes } from '../src/shell/operation'
import type { Database } from './database'

/** The form from which a request comes: it adds one thing, however often and with whatever corrections it is sent. */
export class Form {
  private isDone = false

  constructor(
    private db: Database,
    private changes: Changes | undefined,
    /** The id of what an earlier request added. The reply to it got lost, or nobody would have sent another. */
    public added?: number,
  ) {}

  /** Adds a row, or puts the values into the one that the form has added. */
  async add<Table extends PgTable & { id: PgColumn }>(table: Table, values: Table['$inferInsert']) {
    if (this.changes !== 'correctable') throw new Error('Only the form of a correctable operation adds something')
    // Under the same id, it would write over somebody's row in another table.
    if (this.isDone) throw new Error('A form adds one thing')
    this.isDone = true
    const [row] = (await this.db
      .insert(table)
      .overridingSystemValue()
      .values({ ...values, id: this.added } as never)
      .onConflictDoUpdate({ target: table.id, set: values as PgUpdateSetSource<Table> })
      .returning()) as (Table['$inferSelect'] & { id: number })[]
    this.added = row!.id
    return row!
  }
}
