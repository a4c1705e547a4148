import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { PGlite } from '@electric-sql/pglite'
import pg from 'pg'
import type { TestProject } from 'vitest/node'
import { openPGlite, openPostgres } from '../../server/database'
import { fillWithDemoData } from '../../server/demo'
import { saveSnapshot } from './snapshot'

declare module 'vitest' {
  interface ProvidedContext {
    /** A file with the embedded database, or the address of a PostgreSQL database to copy. */
    filledDatabase: { file: string } | { server: string; template: string }
  }
}

/**
 * Migrates and fills one database a run, of which each test file has a copy of its own: embedded ones, or on the
 * PostgreSQL server that `TEST_DATABASE_URL` names.
 */
export default async function setup(project: TestProject) {
  const server = process.env.TEST_DATABASE_URL
  return server ? fillOnServer(project, server) : fillEmbedded(project)
}

async function fillEmbedded(project: TestProject) {
  const folder = await mkdtemp(join(tmpdir(), 'filled-'))
  const client = await PGlite.create()
  const { db, close } = await openPGlite(client)
  await fillWithDemoData(db)
  const file = join(folder, 'database')
  await saveSnapshot(client, file)
  await close()
  project.provide('filledDatabase', { file })
  return () => rm(folder, { recursive: true })
}

async function fillOnServer(project: TestProject, server: string) {
  const template = `filled_${process.pid}`
  await onServer(server, `CREATE DATABASE ${template}`)
  const { db, close } = await openPostgres(databaseOn(server, template))
  await fillWithDemoData(db)
  await close()
  project.provide('filledDatabase', { server, template })
  return () => onServer(server, `DROP DATABASE ${template}`)
}

export function databaseOn(server: string, name: string): string {
  const address = new URL(server)
  address.pathname = `/${name}`
  return address.href
}

export async function onServer(server: string, statement: string) {
  const client = new pg.Client(server)
  await client.connect()
  await client.query(statement).finally(() => client.end())
}
