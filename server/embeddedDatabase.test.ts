/*
 * Checks that a folder with files but no `PG_VERSION` is refused.
 */
import { mkdir, mkdtemp, readdir, rm, writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { openEmbedded } from './embeddedDatabase'

test('a database that has lost its PG_VERSION is left as it is', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'embedded-'))
  const database = join(folder, 'database')
  await mkdir(database)
  // One file is enough: an empty folder would get a new database.
  await writeFile(join(database, 'postgresql.conf'), '')
  await expect(openEmbedded(folder)).rejects.toThrow('PG_VERSION')
  // The refusal must come before the database starts and writes files.
  expect(await readdir(database)).toEqual(['postgresql.conf'])
  await rm(folder, { recursive: true })
})
