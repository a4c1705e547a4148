import { eq } from 'drizzle-orm'
import type { OperationRequest } from '../../handler'
import type { Database } from '../../database'
import { own } from '../../own'
import { Refusal } from '../../refusal'
import { catchUp } from '../../runHandler'
import { countAttempt, forgiveAttempt, tally } from '../../rateLimit'
import { cameras } from '../cameras/tables'
import { controllers, fertigationMachines } from '../greenhouse/tables'
import { fieldStations } from '../stations/tables'

/** What is printed on the devices of each kind, and where they are stored. */
const kinds = {
  青瞭摄像头: { codes: /^QL\d{8}$/, table: cameras },
  青庐大棚控制器: { codes: /^QL\d{10}$/, table: controllers },
  青畴田间气象站: { codes: /^\d{12}$/, table: fieldStations },
  水肥机: { codes: /^SF\d{10}$/, table: fertigationMachines },
}
type Kind = keyof typeof kinds

/**
 * Finds a device by its code. Codes are numbered in a row, so who knows one can guess the next: failed look-ups are limited
 * for all kinds of devices together, and so are the new devices that a client finds. The user's own devices count for
 * neither. Where `find` fails within a change, an Outcome keeps the count.
 */
export async function findDevice<Device>(
  { client, user, db }: Pick<OperationRequest<object, boolean>, 'client' | 'user' | 'db'>,
  kind: Kind,
  code: string,
  find: () => Promise<Device>,
): Promise<Device> {
  if (user && (await isTheirs(db, user, kind, code))) return find()
  const limit = { name: `device codes tried by ${client}`, most: 10, minutes: 60 }
  await catchUp(db, (transaction) => countAttempt(transaction, limit))
  const forgive = () => catchUp(db, (transaction) => forgiveAttempt(transaction, limit))
  const device = await find().catch(async (error: unknown) => {
    const isOther = (other: Kind) => !kinds[kind].codes.test(code) && kinds[other].codes.test(code)
    const other = (Object.keys(kinds) as Kind[]).find(isOther)
    // A device of another kind wasn't guessed.
    if (!other || !(error instanceof Refusal)) throw error
    await forgive()
    throw new Refusal(0, `这是${other}的设备码，请从添加${other}的地方扫码`)
  })
  await forgive()
  await catchUp(db, (transaction) => countNewDevice(transaction, client, code))
  return device
}

async function isTheirs(db: Database, user: number, kind: Kind, code: string): Promise<boolean> {
  const { table } = kinds[kind]
  return (await own(db, user, table).count(eq(table.code, code))) > 0
}

/** More than a farm installs in a day. */
const mostNewDevices = 20

/** A device that is looked up and then bound counts once. */
async function countNewDevice(db: Database, client: string, code: string) {
  const aDay = 24 * 60
  const { count } = await tally(db, `device codes: ${code} found by ${client}`, aDay)
  if (count > 1) return
  const refusal = `一天最多添加${mostNewDevices}台新设备，请明天再试`
  await countAttempt(db, { name: `device codes found by ${client}`, most: mostNewDevices, minutes: aDay, refusal })
}
