import { eq } from 'drizzle-orm'
import { getUserProfile } from '../../../src/features/profile/operations'
import { dateText } from '../../../src/shell/dates'
import { answer } from '../../answer'
import { users } from '../../tables'
import { memberships } from '../wallet/tables'

export const answers = [
  answer(getUserProfile, async ({ user, db }) => {
    const [found] = await db
      .select()
      .from(users)
      .leftJoin(memberships, eq(memberships.userId, users.id))
      .where(eq(users.id, user))
    if (!found) return ''
    const { users: person, memberships: membership } = found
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
