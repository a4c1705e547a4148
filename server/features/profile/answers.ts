import { eq } from 'drizzle-orm'
import { getUserProfile, loadEnterpriseProfile } from '../../../src/features/profile/operations'
import { answer, wholeNumber } from '../../answer'
import { shared } from '../../own'
import { promotionCodeOf } from '../login/promotionCodes'
import { readRun } from '../wallet/signIn'
import { readWallet } from '../wallet/wallet'
import { helpAnswers } from './help'
import { readPerson } from './person'
import { settingsAnswers } from './settings'
import { enterprises } from './tables'

export const answers = [
  ...settingsAnswers,
  ...helpAnswers,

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

  answer(loadEnterpriseProfile, async ({ fields, user, db }) => {
    const isThis = eq(enterprises.id, wholeNumber(fields.qiyeId))
    const [found] = await shared(db).select().from(enterprises).where(isThis)
    if (!found) return ''
    return {
      enterprisename: found.name,
      enterprise_people: found.contact,
      enterprisephone: found.phone,
      farmaddress: found.address,
      enterprisebrief: found.brief,
      enterpriseproduct: found.products,
      roleid: found.ownerId === user ? 1 : 2,
      farmlogo: found.logo,
    }
  }),
]
