import { getUserProfile } from '../../../src/features/profile/operations'
import { answer } from '../../answer'
import { readWallet } from '../wallet/wallet'
import { readPerson } from './person'

export const answers = [
  answer(getUserProfile, async ({ user, db }) => {
    const person = await readPerson(db, user)
    const { isMember, level, lastDay } = await readWallet(db, user)
    return {
      baseinfo: { uname: person.name, headimg: person.headPicture },
      account: { is_vip: isMember ? 1 : 0, vip_level: level, vip_endtime: lastDay },
    }
  }),
]
