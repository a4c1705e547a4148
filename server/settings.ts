import { resolve } from 'node:path'
import type { OutsideService } from '../src/shell/operation'
import type { AppUpdate } from '../src/shell/operations'
import { exitWith } from './exitWith'

const { env } = process

/** Where an outside service is, and our key for it; without an address the servers play it themselves. */
const outside = (name: string) => ({ address: env[`${name}_URL`] ?? '', key: env[`${name}_KEY`] ?? '' })

/** Everything that whoever runs the servers may choose, with what holds otherwise. */
export const settings = {
  port: readPort(env.PORT || '8080'),
  /** Where people open the app when it doesn't come from these servers, as in development. */
  appPort: env.APP_PORT,
  /** Only this machine can reach the servers unless another address is named. */
  host: env.HOST ?? '127.0.0.1',
  /** Holds the embedded database. */
  dataFolder: resolve(env.DATA_FOLDER ?? 'data'),
  /** A PostgreSQL server in place of the embedded database. */
  databaseUrl: env.DATABASE_URL,
  /** Demo data fills the embedded database when it is new; a PostgreSQL server's only when asked. */
  hasDemoData: !env.DATABASE_URL || env.DEMO_DATA === '1',
  outsideServices: {
    recognition: outside('RECOGNITION'),
    registry: outside('REGISTRY'),
    weather: outside('WEATHER'),
    address: outside('ADDRESS'),
    speech: outside('SPEECH'),
    registration: outside('REGISTRATION'),
    geocoder: outside('GEOCODER'),
    fertigation: outside('FERTIGATION'),
    sms: outside('SMS'),
  } satisfies Record<OutsideService | 'sms', object>,
  /** Keys that the servers sign with; each that is missing is made and kept in the database. */
  secrets: { payment: env.PAYMENT_KEY },
  /** A newer package of the app as JSON: {"version": 101, "url": "…", "note": "…", "force": 0}. */
  appUpdate: env.APP_UPDATE ? readAppUpdate(env.APP_UPDATE) : undefined,
}

function readPort(text: string): number {
  const port = Number(text)
  return Number.isInteger(port) && port >= 0 && port <= 65535 ? port : exitWith('PORT 不是端口号')(new Error(text))
}

function readAppUpdate(text: string): AppUpdate {
  try {
    return JSON.parse(text) as AppUpdate
  } catch (error) {
    return exitWith('APP_UPDATE 不是 JSON')(error as Error)
  }
}
