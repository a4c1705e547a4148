import type { SQL } from 'drizzle-orm'
import type { PgColumn, PgTable, PgUpdateSetSource } from 'drizzle-orm/pg-core'
import type { Changes } from '../src/shell/operation'
import { Refusal } from './answer'
import type { Database } from './database'
import { countAttempt } from './features/login/limits'
import { own } from './own'

/** How many rows of a kind somebody may have, or how many of those of which the condition is true. */
interface Room {
  most: number
  where?: SQL
}

/** The form from which a request comes: it adds one thing, however often and with whatever corrections it is sent. */
export class Form {
  private isDone = false

  constructor(
    private db: Database,
    private changes: Changes | undefined,
    private user: number | null,
    /** The id of what an earlier request added. The reply to it got lost, or nobody would have sent another. */
    public added?: number,
  ) {}

  /**
   * Adds a row, or puts the values into the one that the form has added. What is read as a whole needs a limit that no
   * farm meets, or one user's thousands hold up the others.
   */
  async add<Table extends PgTable & { id: PgColumn }>(table: Table, values: Table['$inferInsert'], room?: Room) {
    if (this.changes !== 'correctable') throw new Error('Only the form of a correctable operation adds something')
    // Under the same id, it would write over somebody's row in another table.
    if (this.isDone) throw new Error('A form adds one thing')
    this.isDone = true
    if (this.added === undefined && this.user !== null) await this.demandRoom(this.user, table, room)
    const [row] = (await this.db
      .insert(table)
      .overridingSystemValue()
      .values({ ...values, id: this.added } as never)
      .onConflictDoUpdate({ target: table.id, set: values as PgUpdateSetSource<Table> })
      .returning()) as (Table['$inferSelect'] & { id: number })[]
    this.added = row!.id
    return row!
  }

  private async demandRoom(user: number, table: PgTable, room?: Room) {
    // More than anybody writes in a day: nobody fills the disk either.
    await countAttempt(this.db, { name: `things added by ${user}`, most: 1000, minutes: 24 * 60 })
    if (room && (await own(this.db, user, table).count(room.where)) >= room.most) {
      throw new Refusal(0, `最多保存${room.most}条，请先删除不再需要的`)
    }
  }
}
