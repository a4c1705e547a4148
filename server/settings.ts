import { resolve } from 'node:path'
import type { OutsideService } from '../src/shell/operation'
import type { AppUpdate } from '../src/shell/operations'
import { exitWith } from './exitWith'

const { env } = process

/** Ends the start, and says what a setting should be. What it is may hold a password, and stays out of the log. */
const refuse = (name: string, shouldBe: string) => exitWith(`${name} 设置有误`)(new Error(`应该是${shouldBe}`))

/** A setting as text, '' where it is missing or empty. */
function read(name: string, form: RegExp, shouldBe: string): string {
  const text = env[name]?.trim() ?? ''
  return !text || form.test(text) ? text : refuse(name, shouldBe)
}

const readWebAddress = (name: string) =>
  read(name, /^https?:\/\/[^\s/]+/, '以 http:// 或 https:// 开头的网址').replace(/\/+$/, '')

/** Where an outside service is, and our key for it; without an address the servers play it themselves. */
const outside = (name: string) => ({ address: readWebAddress(`${name}_URL`), key: env[`${name}_KEY`] ?? '' })

const databaseUrl = read('DATABASE_URL', /^postgres(ql)?:\/\//, '以 postgres:// 开头的数据库地址')
const demoData = read('DEMO_DATA', /^[01]$/, ' 1（要演示数据）或 0（不要）')
// Built into the app.
readWebAddress('PUBLIC_ADDRESS')

/** Everything that can be set from outside, checked at start, with its defaults. */
export const settings = {
  port: readPort(env.PORT || '8080'),
  /** Where people open the app when it doesn't come from these servers, as in development. */
  appPort: env.APP_PORT,
  /** Only this machine can reach the servers unless another address is named. */
  host: env.HOST || '127.0.0.1',
  /** Holds the embedded database. */
  dataFolder: resolve(env.DATA_FOLDER || 'data'),
  /** A PostgreSQL server in place of the embedded database. */
  databaseUrl,
  /** Demo data fills the embedded database when it is new; a PostgreSQL server's only when asked. */
  hasDemoData: demoData ? demoData === '1' : !databaseUrl,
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
  /** How many text messages an hour go out for one network address; whole villages share one. */
  textsPerAddress: Number(read('SMS_PER_ADDRESS', /^\d{1,6}$/, '一个整数') || 600),
  /** Keys that the servers sign with; each that is missing is made and kept in the database. */
  secrets: { payment: env.PAYMENT_KEY, session: undefined },
  /** A newer package of the app as JSON: {"version": 101, "url": "…", "note": "…", "force": 0}. */
  appUpdate: env.APP_UPDATE ? readAppUpdate(env.APP_UPDATE) : undefined,
}

function readPort(text: string): number {
  const port = Number(text)
  const isPort = Number.isInteger(port) && port >= 0 && port <= 65535
  return isPort ? port : refuse('PORT', '0 到 65535 之间的端口号')
}

function readAppUpdate(text: string): AppUpdate {
  try {
    return JSON.parse(text) as AppUpdate
  } catch {
    return refuse('APP_UPDATE', ' JSON')
  }
}
