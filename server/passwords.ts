import { randomBytes, scrypt, timingSafeEqual, type ScryptOptions } from 'node:crypto'
import pLimit from 'p-limit'
import { outsideQueue } from './fairQueue'

const cost: ScryptOptions = { N: 2 ** 15, r: 8, p: 1, maxmem: 64 * 1024 * 1024 }

/** The process does four such things at a time, and packs its replies by them, too: those don't wait for passwords. */
const inTurn = pLimit(2)

const derive = (password: string, salt: Buffer) => outsideQueue(() => inTurn(() => deriveNow(password, salt)))

const deriveNow = (password: string, salt: Buffer) =>
  new Promise<Buffer>((resolve, reject) => {
    scrypt(password, salt, 32, cost, (error, key) => (error ? reject(error) : resolve(key)))
  })

/** A salted slow hash, as salt and key in one text. */
export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16)
  const key = await derive(password, salt)
  return `${salt.toString('base64')}.${key.toString('base64')}`
}

const nobody = `${randomBytes(16).toString('base64')}.${randomBytes(32).toString('base64')}`

/** Takes as long for an account that doesn't exist: the response time mustn't tell which phones are registered. */
export async function isPassword(password: string, hash: string | null | undefined): Promise<boolean> {
  const [salt, key] = (hash ?? nobody).split('.').map((part) => Buffer.from(part, 'base64'))
  return timingSafeEqual(await derive(password, salt!), key!)
}
