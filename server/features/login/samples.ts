/*
 * Lists example requests for the login operations, built around the demo user, some with the
 * result code that goes with them. The shared objects at the top are spread into several requests,
 * so a change there reaches all of those.
 */
import * as asked from '../../../src/features/login/operations'
import { demoUser } from '../../demo'
import { sample } from '../../sample'

const { phone, password } = demoUser
const nobody = { type: 0, openid: '' }
const wrongCode = { phone, num: '000000' }
const newcomer = { ...wrongCode, ...nobody, name: '李秀英', company: '秀英果园', userHeadimg: '', tcode: '' }

/**
 * The two third-party samples carry 2, not 110, because an openid that nobody vouched for is
 * refused before any account is looked up.
 */
export const samples = [
  sample(asked.loginByPassword, { phone, password: `${password}?`, ...nobody }, { code: 2 }),
  sample(asked.sendSmsCode, { phone, numtype: 'reg' }),
  sample(asked.registerAccount, { ...newcomer, password }, { code: 0 }),
  sample(asked.resetPassword, { ...wrongCode, newpwd: password }, { code: 0 }),
  sample(asked.listUserEnterprises, {}),
  sample(asked.registerMallAccount, { act: 'login', op: 'register', telphone: phone, pwd: '' }),
  sample(asked.endSession, {}),
  sample(asked.findThirdPartyUser, { openid: 'unknown', type: 1 }, { code: 2 }),
  sample(asked.registerThirdPartyUser, { username: '小李', imageSrc: '', openid: 'unknown', type: 1 }, { code: 2 }),
  sample(asked.checkPhoneForBinding, { phone }, { code: 2 }),
  sample(asked.bindPhone, { ...wrongCode, uid: String(demoUser.id) }, { code: 0 }),
  sample(asked.loginWithWeixinProfile, { code: 'unknown', nickName: '', avatarUrl: '' }, { code: 10601 }),
  sample(asked.loginWithWeixinCode, { code: 'unknown', uid: '1' }, { code: 10601 }),
]
