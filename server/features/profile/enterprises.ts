/*
 * Shows an enterprise to whoever asks and lets its owner create or change it. Loading looks the
 * row up by id alone and tells by `roleid` whether the reader owns it. Saving checks all texts
 * first and then inserts or updates, depending on whether an id was sent.
 */
import { eq } from 'drizzle-orm'
import { loadEnterpriseProfile, saveEnterpriseProfile } from '../../../src/features/profile/operations'
import { answer, Refusal, wholeNumber } from '../../answer'
import { own, shared } from '../../own'
import { isUploadName } from '../../pictures/uploads'
import { enterprises } from './tables'

/** What visitors must know of an enterprise. */
const required = {
  entername: '企业名称不能为空',
  peoplename: '联系人不能为空',
  phone: '联系电话不能为空',
  farmaddress: '联系地址不能为空',
} as const

/** As long as its owner says no more: without a line, it can't be shared. */
export const firstBrief = (name: string) => `欢迎了解${name}`

export const enterpriseAnswers = [
  answer(loadEnterpriseProfile, async ({ fields, user, db }) => {
    const isThis = eq(enterprises.id, wholeNumber(fields.qiyeId))
    const [found] = await shared(db).select().from(enterprises).where(isThis)
    // An unknown id is answered with an empty text, not with a refusal.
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

  answer(saveEnterpriseProfile, async ({ fields, user, db }) => {
    const { qiyeId, entername, peoplename, phone, farmaddress, fuwenben, product, farmlogo } = fields
    // Checked in the order of `required`, so the first gap decides the message. Spaces alone count
    // as empty.
    for (const [name, refusal] of Object.entries(required)) {
      if (!fields[name as keyof typeof required].trim()) throw new Refusal(0, refusal)
    }
    if ([entername, peoplename, phone, farmaddress, fuwenben, product].some((text) => text.length > 200)) {
      throw new Refusal(0, '内容太长了')
    }
    // An empty brief is replaced by `firstBrief`. `logo` is left out unless an upload's name was
    // sent, so saving without a new picture keeps the stored one.
    const values = {
      ...{ name: entername.trim(), contact: peoplename.trim(), phone: phone.trim(), address: farmaddress.trim() },
      ...{ brief: fuwenben.trim() || firstBrief(entername.trim()), products: product.trim() },
      ...(isUploadName(farmlogo) ? { logo: farmlogo } : {}),
    }
    if (!qiyeId) {
      await db.insert(enterprises).values({ ...values, ownerId: user })
      return ''
    }
    // The update reaches only rows of this user. For somebody else's enterprise nothing comes
    // back, and that becomes the refusal.
    const [changed] = await own(db, user, enterprises).update(qiyeId, values)
    if (!changed) throw new Refusal(0, '只有企业的负责人可以修改')
    return ''
  }),
]
