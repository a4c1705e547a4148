/*
 * Answers two requests about the signed-in user's account, both from readWallet, and renames the
 * results to the fields the app expects. Neither handler writes anything itself.
 */
import { getAccountRecord, getAccountValues } from '../../../src/features/wallet/operations'
import { handle } from '../../handler'
import { readPerson } from '../../person'
import { codesOf } from './codes'
import { readWallet } from './wallet'

export const accountHandlers = [
  handle(getAccountRecord, async ({ user, db }) => {
    // A user without a last day gets an empty text, so time is never null.
    const { name, headPicture } = await readPerson(db, user)
    const { coins, beans, points, isMember, level, lastDay } = await readWallet(db, user)
    return {
      user_name: name,
      user_headimg: headPicture,
      is_vip: isMember ? 1 : 0,
      vip_level: level,
      time: lastDay ?? '',
      lanmoney_value: coins,
      nongbean_value: beans,
      credit_value: points,
    }
  }),

  handle(getAccountValues, async ({ user, db }) => {
    const { coins, beans } = await readWallet(db, user)
    // Held codes are those bought less those already activated.
    return { lanmoney_value: coins, nongbean_value: beans, trace_code: (await codesOf(db, user)).held }
  }),
]
