import { getUserProfile } from '../../../src/features/profile/operations'
import { dateText } from '../../../src/shell/dates'
import { answer } from '../../answer'
import { own } from '../../own'
import { users } from '../../tables'
import { memberships } from '../wallet/tables'

export const answers = [
  answer(getUserProfile, async ({ user, db }) => {
    const person = await own(db, user, users).get()
    const membership = await own(db, user, memberships).find()
    return {
      baseinfo: { uname: person.name, headimg: person.headPicture },
      account: {
        is_vip: membership && membership.lastDay >= dateText() ? 1 : 0,
        vip_level: membership?.level ?? 0,
        vip_endtime: membership?.lastDay ?? null,
      },
    }
  }),
]
