/*
 * Plays logins through the consent sheet on a test phone, then asks the server's own functions
 * what they are worth. A login settles only once the user has dealt with the sheet, so the tests
 * start it without awaiting, tap or step back, and await it afterwards.
 */
import { eq } from 'drizzle-orm'
import { expect, test, vi } from 'vitest'
import { isVouchedFor, redeemLoginCode } from '../../../server/phone/loginProviders'
import { phoneIdentities } from '../../../server/phone/tables'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'

async function openProviders() {
  const phone = await openPhone()
  return { phone, ...(await import('./loginProviders')) }
}

/** The phone on which this identity lives, as the servers see it in a request. */
async function askerWith(openid: string) {
  // An identity without a row gives an empty phone id, where destructuring undefined would throw.
  const [{ phone } = { phone: '' }] = await db.select().from(phoneIdentities).where(eq(phoneIdentities.openid, openid))
  return { db, phone: { id: () => phone } }
}

const anotherPhone = { db, phone: { id: () => 'another' } }

test('a login at a provider counts on this phone only, for a few minutes, and its code once', async () => {
  const { phone, logInWith } = await openProviders()
  const login = logInWith('weixin')
  await phone.tap('同意')
  const { openid, code, nickName } = (await login)!
  expect(nickName).toContain('微信用户')

  const asker = await askerWith(openid)
  expect(await isVouchedFor(asker, 'weixin', openid)).toBe(true)
  expect(await isVouchedFor(asker, 'qq', openid)).toBe(false)
  expect(await isVouchedFor(anotherPhone, 'weixin', openid)).toBe(false)
  expect(await redeemLoginCode(asker, 'weixin', code)).toBe(openid)
  expect(await redeemLoginCode(asker, 'weixin', code)).toBeUndefined()

  vi.setSystemTime(Date.now() + 6 * 60 * 1000)
  expect(await isVouchedFor(asker, 'weixin', openid)).toBe(false)
})

test('the user can decline, step back, or try again after a failure; only an earlier yes counts silently', async () => {
  const { phone, logInWith, logInAgainWith } = await openProviders()
  const declined = logInWith('qq')
  await phone.tap('拒绝')
  expect(await declined).toBeUndefined()

  const left = logInWith('qq')
  await phone.control('同意')
  history.back()
  expect(await left).toBeUndefined()
  // Neither declining nor stepping back has sent a yes, so the server's empty reply becomes
  // undefined here.
  expect(await logInAgainWith('qq')).toBeUndefined()

  const login = logInWith('qq')
  phone.network.offline = true
  await phone.tap('同意')
  await phone.see('网络连接失败')
  phone.network.offline = false
  // The failed attempt left the sheet open and the login pending, so this second tap settles the
  // same promise. Its yes then lets the silent login find the same openid.
  await phone.tap('同意')
  expect((await logInAgainWith('qq'))?.openid).toBe((await login)?.openid)
})
