import { eq } from 'drizzle-orm'
import { endSession, loginByPassword } from '../../../src/features/login/operations'
import { answer, Refusal } from '../../answer'
import { isPassword } from '../../passwords'
import { users } from '../../tables'

export const answers = [
  answer(loginByPassword, async ({ fields, db, session }) => {
    const [user] = await db.select().from(users).where(eq(users.phone, fields.phone))
    const isRight = await isPassword(fields.password, user?.password)
    if (!user || !isRight) throw new Refusal(2, '手机号或密码错误')
    await session.signIn(user.id)
    return { uid: String(user.id) }
  }),

  answer(endSession, async ({ session }) => {
    await session.signOut()
    return ''
  }),
]
