import { getUserProfile } from '../../../src/features/profile/operations'
import { answer } from '../../answer'
import { promotionCodeOf } from '../login/promotionCodes'
import { readRun } from '../wallet/signIn'
import { readWallet } from '../wallet/wallet'
import { readPerson } from './person'

export const answers = [
  answer(getUserProfile, async ({ user, db }) => {
    const { name, headPicture } = await readPerson(db, user)
    const { coins, beans, points, isMember, level, lastDay } = await readWallet(db, user)
    const { isSignedIn, days } = await readRun(db, user)
    return {
      baseinfo: { uname: name, headimg: headPicture, qdday: days, extensionCode: promotionCodeOf(user) },
      account: {
        ...{ is_vip: isMember ? 1 : 0, vip_level: level, vip_endtime: lastDay },
        ...{ lanmoney_value: coins, nongbean_value: beans, credit_value: points },
      },
      signState: isSignedIn ? 1 : 0,
    }
  }),
]
