/*
 * Joins the handlers for settings, enterprises and the showcase into one list, together with those
 * for the profile page and for leaving the mall. The profile page draws on several features, which
 * are read one after the other for the same user. Its answer regroups them under the names that
 * the app expects.
 */
import { getUserProfile, logoutMallSeller } from '../../../src/features/profile/operations'
import { handle } from '../../handler'
import { readPerson } from '../../person'
import { own } from '../../own'
import { experts } from '../experts/tables'
import { promotionCodeOf } from '../login/promotionCodes'
import { readSubscriptions } from '../market/subscriptions'
import { readRun } from '../wallet/signInHandlers'
import { readWallet } from '../wallet/wallet'
import { enterpriseHandlers } from './enterpriseHandlers'
import { settingsHandlers } from './settingsHandlers'
import { showcaseHandlers } from './showcaseHandlers'

export const handlers = [
  ...settingsHandlers,
  ...enterpriseHandlers,
  ...showcaseHandlers,

  handle(getUserProfile, async ({ user, db }) => {
    const { name, headPicture, isAdministrator } = await readPerson(db, user)
    const { coins, beans, points, isMember, level, lastDay } = await readWallet(db, user)
    // Undefined where the user has no expert entry, and `expertsid` is then undefined too. The id
    // is sent as text.
    const expert = await own(db, user, experts).find()
    // One read gives both the days of the run, sent as `qdday`, and whether the user has signed
    // in, sent as `signState` 1 or 0.
    const { isSignedIn, days } = await readRun(db, user)
    return {
      baseinfo: {
        uname: name,
        headimg: headPicture,
        qdday: days,
        extensionCode: promotionCodeOf(user),
        expertsid: expert && String(expert.id),
      },
      account: {
        is_vip: isMember ? 1 : 0,
        vip_level: level,
        vip_endtime: lastDay,
        lanmoney_value: coins,
        nongbean_value: beans,
        credit_value: points,
      },
      signState: isSignedIn ? 1 : 0,
      isAdministrator,
      mysubcirbed: await readSubscriptions(db, user),
    }
  }),

  // The web mall keeps no session of its own here.
  handle(logoutMallSeller, () => ''),
]
