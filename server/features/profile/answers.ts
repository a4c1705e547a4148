/*
 * Gathers the answers of the profile feature in one list and adds the two that belong to no
 * narrower group. The profile itself is put together from person, wallet, expert entry, sign-in
 * run and subscriptions, each read for the user who asks. Nothing is written here.
 */
import { getUserProfile, logoutMallSeller } from '../../../src/features/profile/operations'
import { answer } from '../../answer'
import { readPerson } from '../../person'
import { own } from '../../own'
import { experts } from '../experts/tables'
import { promotionCodeOf } from '../login/promotionCodes'
import { readSubscriptions } from '../market/subscriptions'
import { readRun } from '../wallet/signInAnswers'
import { readWallet } from '../wallet/wallet'
import { enterpriseAnswers } from './enterpriseAnswers'
import { settingsAnswers } from './settingsAnswers'
import { showcaseAnswers } from './showcaseAnswers'

export const answers = [
  ...settingsAnswers,
  ...enterpriseAnswers,
  ...showcaseAnswers,

  answer(getUserProfile, async ({ user, db }) => {
    const { name, headPicture, isAdministrator } = await readPerson(db, user)
    const { coins, beans, points, isMember, level, lastDay } = await readWallet(db, user)
    // Not everybody is an expert. Without an entry, `expertsid` stays empty instead of becoming
    // the text "undefined".
    const expert = await own(db, user, experts).find()
    const { isSignedIn, days } = await readRun(db, user)
    // Yes and no go out as 1 and 0 in `is_vip` and `signState`, but `isAdministrator` stays as it
    // was read.
    return {
      baseinfo: {
        ...{ uname: name, headimg: headPicture, qdday: days, extensionCode: promotionCodeOf(user) },
        expertsid: expert && String(expert.id),
      },
      account: {
        ...{ is_vip: isMember ? 1 : 0, vip_level: level, vip_endtime: lastDay },
        ...{ lanmoney_value: coins, nongbean_value: beans, credit_value: points },
      },
      signState: isSignedIn ? 1 : 0,
      isAdministrator,
      mysubcirbed: await readSubscriptions(db, user),
    }
  }),

  // The web mall keeps no session of its own here.
  answer(logoutMallSeller, () => ''),
]
