/*
 * Checks that `watchRoom` stops writes while room is short, leaves reads alone and allows writes
 * again afterwards.
 */
import { PGlite } from '@electric-sql/pglite'
import { expect, test, vi } from 'vitest'
import { watchRoom } from './diskSpace'

test('on a full disk the database can be read, and written to again once there is room', async () => {
  const client = await PGlite.create()
  await client.exec('CREATE TABLE plots (name text)')
  const write = () => client.exec(`INSERT INTO plots VALUES ('东棚')`)
  let room = 0
  const watch = watchRoom(client, () => Promise.resolve(room))
  // The first look comes after two seconds, so early writes still succeed and the check is
  // repeated.
  await vi.waitFor(() => expect(write()).rejects.toThrow('read-only'), 10_000)
  await client.query('SELECT * FROM plots')
  room = 1e9
  await vi.waitFor(write, 10_000)
  clearInterval(watch)
})
