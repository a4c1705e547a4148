import type { OperationRequest } from '../../handler'
import { Refusal } from '../../refusal'
import { catchUp } from '../../runHandler'
import { countAttempt, forgiveAttempt } from '../../rateLimit'

/** What is printed on the devices of each kind. */
const codes = {
  青瞭摄像头: /^QL\d{8}$/,
  青庐大棚控制器: /^QL\d{10}$/,
  青畴田间气象站: /^\d{12}$/,
  水肥机: /^SF\d{10}$/,
}
type Kind = keyof typeof codes

/**
 * Finds a device by its code. Codes are numbered in a row, so failed look-ups are limited for all kinds of devices
 * together, against guessing. Where `find` fails within a change, an Outcome keeps the count.
 */
export async function findDevice<Device>(
  { client, db }: Pick<OperationRequest<object, boolean>, 'client' | 'db'>,
  kind: Kind,
  code: string,
  find: () => Promise<Device>,
): Promise<Device> {
  const limit = { name: `device codes tried by ${client}`, most: 10, minutes: 60 }
  await catchUp(db, (transaction) => countAttempt(transaction, limit))
  const forgive = () => catchUp(db, (transaction) => forgiveAttempt(transaction, limit))
  const device = await find().catch(async (error: unknown) => {
    const other = !codes[kind].test(code) && (Object.keys(codes) as Kind[]).find((other) => codes[other].test(code))
    // A device of another kind wasn't guessed.
    if (!other || !(error instanceof Refusal)) throw error
    await forgive()
    throw new Refusal(0, `这是${other}的设备码，请从添加${other}的地方扫码`)
  })
  await forgive()
  return device
}
