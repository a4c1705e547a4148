import { sql } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { db } from '../tests/harness/servers'

test('every reference between tables has an index', async () => {
  // Without an index, looking up or deleting what belongs to a row reads the whole table.
  const { rows } = (await db.execute(sql`
    SELECT conrelid::regclass || '.' || attname AS missing
    FROM pg_constraint
    JOIN pg_attribute ON attrelid = conrelid AND attnum = conkey[1]
    WHERE contype = 'f' AND NOT EXISTS (
      SELECT FROM pg_index WHERE indrelid = conrelid AND indkey[0] = conkey[1] AND indpred IS NULL)
    ORDER BY missing`)) as unknown as { rows: { missing: string }[] }
  expect(rows.map(({ missing }) => missing)).toEqual([])
})
