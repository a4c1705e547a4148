import type { PgColumn, PgTable } from 'drizzle-orm/pg-core'
import type { Operation } from '../src/shell/operation'
import type { Database } from './database'

/** What a feature's samples.ts exports. */
export interface Samples {
  samples: Sample[]
  /** What is public of a user: whole tables, or single columns. */
  published?: (PgTable | PgColumn)[]
}

export interface Sample {
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each sample knows its own operation's types
  operation: Operation<any, any>
  fields: (db: Database) => object | Promise<object>
  /** With which code the demo farmer is answered. */
  code: number
  /** Tables in which other users' requests may add to a user's rows, or count in them. */
  mayChange: PgTable[]
  /** For a personal operation that does the same for every user, such as telling the weather. */
  isAlike: boolean
  /** The field that names the thing which a form changes. Left empty, the form adds one. */
  idField?: string
}

/** A request that the demo farmer could send. Fields that have to exist first are made by a function. */
export const sample = <Fields extends object>(
  operation: Operation<Fields, unknown>,
  fields: Fields | ((db: Database) => Fields | Promise<Fields>),
  options: Partial<Omit<Sample, 'operation' | 'fields'>> = {},
): Sample => ({
  operation,
  fields: typeof fields === 'function' ? fields : () => fields,
  code: 1,
  mayChange: [],
  isAlike: false,
  ...options,
})
