import { existsSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import type { Handler } from './handler'
import type { Database } from './database'
import type { Pictures } from './pictures/drawings'
import type { Samples } from './sample'

const folder = join(import.meta.dirname, 'features')

/** What they fill in comes first and in this order, because the others refer to it. */
const first = ['standards', 'plantings', 'experts', 'wallet']
const inOrder = () => [...new Set([...first, ...readdirSync(folder)])]

/** The file of this name from every feature that has one. */
function fromEachFeature<Module>(file: string, features = readdirSync(folder)): Promise<Module[]> {
  const paths = features.map((feature) => join(folder, feature, file))
  return Promise.all(paths.filter(existsSync).map((path) => import(path) as Promise<Module>))
}

export async function loadHandlers(): Promise<Handler[]> {
  const features = await fromEachFeature<{ handlers: Handler[] }>('handlers.ts')
  return features.flatMap(({ handlers }) => handlers)
}

export async function loadDemos(): Promise<((db: Database) => Promise<void>)[]> {
  const features = await fromEachFeature<{ fill: (db: Database) => Promise<void> }>('demo.ts', inOrder())
  return features.map(({ fill }) => fill)
}

/**
 * What a feature's reference.ts exports. It writes knowledge that is the same for everybody, such as which crops there
 * are, as its documents say today: into an empty table, or over what they said before.
 */
export interface Reference {
  fill: (db: Database) => Promise<void>
}

export const loadReferences = () => fromEachFeature<Reference>('reference.ts', inOrder())

export async function loadPictures(): Promise<Pictures[]> {
  const features = await fromEachFeature<{ pictures: Pictures }>('pictures.ts')
  return features.map(({ pictures }) => pictures)
}

/**
 * What a feature's reminders.ts exports. It tells a user what comes with the clock and not with a request, such as work
 * that is due, when they next ask for messages.
 */
interface Reminders {
  /** What takes long and has transactions of its own. */
  prepare?: (db: Database, user: number) => Promise<void>
  remind: (db: Database, user: number) => Promise<void>
}

export const loadReminders = () => fromEachFeature<Reminders>('reminders.ts')

/** What each feature knows of the requests that reach it, for the test that sends them all. */
export const loadSamples = () => fromEachFeature<Samples>('samples.ts')
