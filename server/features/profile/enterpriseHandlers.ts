import { eq } from 'drizzle-orm'
import { loadEnterpriseProfile, saveEnterpriseProfile } from '../../../src/features/profile/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { catchUp } from '../../runHandler'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { isUploadName } from '../../pictures/uploads'
import { users } from '../../tables'
import { countAttempt, tally } from '../../rateLimit'
import { goodsOf } from './showcaseHandlers'
import { enterprises } from './tables'
import { textsSent } from './texts'

/** Under which name the app sends what a column holds. */
const columns = {
  entername: 'name',
  peoplename: 'contact',
  phone: 'phone',
  farmaddress: 'address',
  fuwenben: 'brief',
  product: 'products',
} as const

/** What visitors must know of an enterprise: once it stands there, it isn't taken away again. */
const required = {
  name: '企业名称不能为空',
  contact: '联系人不能为空',
  phone: '联系电话不能为空',
  address: '联系地址不能为空',
} as const

export const enterpriseHandlers = [
  handle(loadEnterpriseProfile, async ({ fields, user, client, db }) => {
    const whereThis = eq(enterprises.id, wholeNumber(fields.qiyeId))
    const [found] = await shared(db).select().from(enterprises).where(whereThis)
    if (!found || found.ownerId !== user) await admitVisitor(db, client, fields.qiyeId)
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
      goods: await goodsOf(db, found.id),
    }
  }),

  handle(saveEnterpriseProfile, async ({ fields, user, form, db }) => {
    const { qiyeId, farmlogo } = fields
    const texts = textsSent(fields, columns)
    for (const [column, refusal] of Object.entries(required)) {
      if (texts[column as keyof typeof required] === '') throw new Refusal(0, refusal)
    }
    const values = isUploadName(farmlogo) ? { ...texts, logo: farmlogo } : texts
    if (!qiyeId) {
      if (!texts.name) throw new Refusal(0, required.name)
      // Created on two phones at once, it is one enterprise: the lock lets the second request find the first one's.
      await own(db, user, users).list().for('update')
      if (!form.added && (await own(db, user, enterprises).find())) return ''
      await form.add(enterprises, { ...values, name: texts.name, ownerId: user })
      return ''
    }
    if (!Object.keys(values).length) throw new Refusal(0, '没有要保存的内容')
    await own(db, user, enterprises).update(qiyeId, values, '只有企业的负责人可以修改')
    return ''
  }),
]

/** A rate limit against scraping: enterprises have sequential ids, and their pages show phone numbers. */
const admitVisitor = (db: Database, visitor: string, enterprise: string) =>
  catchUp(db, async (transaction) => {
    const { count } = await tally(transaction, `visits of ${visitor} to enterprise ${enterprise}`, 60)
    const limit = { name: `enterprises visited by ${visitor}`, most: 30, minutes: 60 }
    if (count === 1) await countAttempt(transaction, limit)
  })
