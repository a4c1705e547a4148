/*
 * Plays whole sign-ins on a harness phone: by password, by registration, by a code from a text
 * message, through a login provider and from the greenhouse front. Helpers fill the forms, and the
 * tests then check the page reached, the stored `uid` and the requests sent. Operations can be
 * made to fail, to lose their reply or to give a set answer, which lasts until `recovers`. Some
 * messages stand for a while before the page moves on, so the tests advance the clock themselves.
 */
import { describe, expect, test, vi } from 'vitest'
import { demoUser } from '../../../server/demo'
import { pass } from '../../../tests/harness/clock'
import { eventually, openPhone, type Phone } from '../../../tests/harness/phone'
import { lastCode } from '../../../tests/harness/visitor'
import {
  findThirdPartyUser,
  loginByPassword,
  registerAccount,
  registerMallAccount,
  resetPassword,
  sendSmsCode,
} from './operations'

const loginPage = '/pages/login/login'
const chooser = '/pages/my/my_login/my_login'
const devices = '/pages/index/cloudDevice'
const greenhouses = '/pages/wlServices/wlindex/wlIndexNew'

/**
 * The keys are the fields' labels or placeholders. Fields are typed one after another, in the
 * order of the object.
 */
async function fill(phone: Phone, fields: Record<string, string>) {
  for (const [name, text] of Object.entries(fields)) await phone.type(name, text)
}

/**
 * `lastCode` is read as soon as the last line runs, so the wait for '验证码已发送' has to come first, or
 * there may be no code for this number yet.
 */
async function fillInCode(phone: Phone, number: string) {
  await phone.type('请输入手机号', number)
  await phone.tap('发送验证码')
  await phone.see('验证码已发送')
  await phone.type('请输入验证码', lastCode(number))
}

/**
 * The first tap on '注册' opens the form, the last one sends it. It does not wait for the outcome,
 * so a caller can expect success or a lost reply.
 */
async function register(phone: Phone, number: string) {
  await phone.tap('注册')
  await fillInCode(phone, number)
  await fill(phone, { 昵称: '李秀英', 请输入密码: 'harvest', '公司名称(没有就填农场名)': '秀英果园' })
  await phone.tap('注册')
}

describe('with a phone number', () => {
  test('a newcomer registers, and is still signed in when the app starts again', async () => {
    const phone = await openPhone()
    // A guest who taps the messages has to sign in first. Registering must then lead to the
    // messages, not to the default page.
    await phone.tap('消息列表')
    await register(phone, '13500000001')
    await phone.isAt('/pages/index/message')
    await phone.see('注册成功')
    const uid = phone.stored('uid')
    expect(uid).toBeTruthy()
    // The company ids may come after `uid` and the page change, hence the repeated check.
    await eventually(() => expect(phone.stored('qiyeIds')).toEqual([expect.any(Number)]))

    // The digest as the mall expects it.
    await eventually(() => expect(phone.sent(registerMallAccount)).toHaveLength(1))
    const { fields } = phone.sent(registerMallAccount)[0]!
    expect(fields).toMatchObject({ telphone: '13500000001', pwd: '430e39cf0eec69892a0fdb6b0dc4aa70' })

    await phone.restart()
    await phone.isAt('/pages/index/message')
    expect(phone.stored('uid')).toBe(uid)
  })

  test('a registration whose reply was lost is recognised when it is sent again', async () => {
    const phone = await openPhone({ at: loginPage })
    // The same form is sent twice with the same code. The second attempt has to end in a sign-in
    // rather than in a complaint that the number is taken.
    phone.losesReply(registerAccount)
    await register(phone, '13500000009')
    await phone.see('网络异常')
    phone.recovers(registerAccount)
    await phone.tap('注册')
    await phone.isAt(devices)
    expect(phone.stored('uid')).toBeTruthy()
  })

  test('the demo farmer signs in, and comes back to where the app stood', async () => {
    // The 7 is left over from before. Signing in has to replace it, so the last check cannot pass
    // on the old value.
    const phone = await openPhone({ storage: { qiyeIds: [7] } })
    await phone.tap('消息列表')
    await fill(phone, { 请输入手机号: demoUser.phone, 请输入密码: 'wrong' })
    await phone.tap('登录')
    await phone.see('手机号或密码错误')
    // Just the password is typed again: the number has to survive the failed attempt.
    await phone.type('请输入密码', demoUser.password)
    await phone.tap('登录')
    await phone.see('一号棚番茄')
    await eventually(() => expect(phone.stored('qiyeIds')).toEqual([101]))
  })

  test('whoever forgot the password chooses a new one and is signed in', async () => {
    const number = '13500000002'
    const phone = await openPhone({ at: loginPage })
    // The account has to exist before a second phone can reset its password.
    await register(phone, number)
    await phone.isAt(devices)

    const another = await openPhone({ at: loginPage })
    await another.tap('忘记密码')
    await another.type('请输入手机号', number)
    await fill(another, { 请输入验证码: '000000', 请输入新密码: 'newharvest' })
    await another.tap('找回密码')
    await another.see('验证码错误')
    // The message in the server's reply has to reach the user even under status 429. Without
    // `recovers` below, the set answer would also meet the attempt with the right code.
    another.answers(resetPassword, { code: 3, msg: '操作太频繁，请稍后再试', result: '' }, 429)
    await another.tap('找回密码')
    await another.see('操作太频繁')
    another.recovers(resetPassword)
    await fillInCode(another, number)
    await another.tap('找回密码')
    await another.see('操作成功')
    pass(1)
    await another.isAt(devices)
    expect(another.stored('uid')).toBeTruthy()
  })

  test('whose password strangers have tried too often is led to a code from a text message', async () => {
    const phone = await openPhone({ at: loginPage })
    // The password typed is the right one, so it is the server's answer alone that leads to the
    // reset form, with the number already filled in.
    phone.answers(loginByPassword, { code: 3, msg: '密码试得太多，请用短信验证码重设密码', result: '' }, 429)
    await fill(phone, { 请输入手机号: demoUser.phone, 请输入密码: demoUser.password })
    await phone.tap('登录')
    await phone.see('请用短信验证码重设密码')
    expect(await phone.control('请输入手机号')).toHaveProperty('value', demoUser.phone)
    await phone.see('找回密码')
  })

  test('what was typed stays from form to form, and a number serves two of them', async () => {
    const phone = await openPhone({ at: loginPage })
    await phone.type('请输入手机号', '13500000003')
    await phone.tap('注册')
    await phone.type('请输入手机号', '13500000004')
    await phone.tap('登录')
    // Registration and password reset share one number, while the login form keeps its own. The
    // number ending in 3 is therefore still here, and the one ending in 4 appears under '忘记密码'.
    expect(await phone.control('请输入手机号')).toHaveProperty('value', '13500000003')
    await phone.tap('忘记密码')
    expect(await phone.control('请输入手机号')).toHaveProperty('value', '13500000004')
  })

  test('a code can be asked for again after a minute, or at once when the reply got lost', async () => {
    const phone = await openPhone({ at: loginPage })
    await phone.tap('注册')
    await phone.type('请输入手机号', '13500000005')
    // The text message goes out although its reply is lost, so there is a first code to compare
    // with. No countdown may start, or the next tap would do nothing.
    phone.losesReply(sendSmsCode)
    await phone.tap('发送验证码')
    await phone.see('网络异常')
    phone.recovers(sendSmsCode)
    const code = lastCode('13500000005')
    await phone.tap('发送验证码')
    // Tapping the running countdown must send nothing. The count stays at two: the request whose
    // reply was lost and the one that followed.
    await phone.tap(/重新发送 \( \d+ \)/)
    // The first may have expired by now.
    expect(lastCode('13500000005')).not.toBe(code)
    expect(phone.sent(sendSmsCode)).toHaveLength(2)
    // Moves the clock by the full minute, after which a third request may go out.
    vi.setSystemTime(Date.now() + 60_000)
    await phone.tap('发送验证码')
    await eventually(() => expect(phone.sent(sendSmsCode)).toHaveLength(3))
  })

  test('whoever reads the text message finds the form again, but for the password', async () => {
    const phone = await openPhone({ at: loginPage })
    await phone.tap('注册')
    await fill(phone, { 昵称: '李秀英', 请输入手机号: '13500000011', 请输入密码: 'harvest' })
    await phone.tap('发送验证码')
    await phone.see(/重新发送 \( \d+ \)/)
    // The restart stands for a browser that dropped the page while the farmer read the message.
    // The countdown has to outlast it along with the form.
    await phone.restart()
    await phone.see(/重新发送 \( \d+ \)/)
    expect(await phone.control('昵称')).toHaveProperty('value', '李秀英')
    expect(await phone.control('请输入手机号')).toHaveProperty('value', '13500000011')
    expect(await phone.control('请输入密码')).toHaveProperty('value', '')
    // An empty field does not prove that the password was never kept, so the whole session storage
    // is searched for it.
    expect(JSON.stringify(sessionStorage)).not.toContain('harvest')
  })
})

describe('a mistake is named before anything is sent', () => {
  // Passes every check of the registration form. A case spoils one part of it, so the message can
  // have no other cause.
  const complete = {
    昵称: '李秀英',
    请输入手机号: '13500000006',
    请输入验证码: '123456',
    请输入密码: 'harvest',
    '公司名称(没有就填农场名)': '秀英果园',
  }

  // '1350000000' is one digit short, and '12500000006' has eleven digits but a wrong beginning.
  // '+86 135 0000 0006' counts as a good number, so the complaint moves on to the password.
  // 'short' has five characters where six are needed.
  test.each([
    { form: '登录', typed: { 请输入手机号: '' }, says: '手机号不能为空' },
    { form: '登录', typed: { 请输入手机号: '1350000000' }, says: '手机号不合法' },
    { form: '登录', typed: { 请输入手机号: '+86 135 0000 0006' }, says: '密码不能为空' },
    { form: '注册', typed: { ...complete, 昵称: '' }, says: '昵称不能为空' },
    { form: '注册', typed: { ...complete, 请输入手机号: '12500000006' }, says: '手机格式错误' },
    { form: '注册', typed: { ...complete, 请输入验证码: '' }, says: '验证码不能为空' },
    { form: '注册', typed: { ...complete, 请输入密码: 'short' }, says: '密码不能低于6位' },
    { form: '注册', typed: { ...complete, '公司名称(没有就填农场名)': '' }, says: '公司名不能为空' },
    { form: '注册', typed: complete, unticks: true, says: '请同意协议' },
    { form: '找回密码', typed: { 请输入手机号: '13500000006' }, says: '验证码不能为空' },
  ])('$form: $says', async ({ form, typed, unticks, says }) => {
    const phone = await openPhone({ at: loginPage })
    // The login form is there from the start; the other two have to be opened. The form's name is
    // also the label of the button that sends it.
    if (form === '注册') await phone.tap('注册')
    if (form === '找回密码') await phone.tap('忘记密码')
    await fill(phone, typed)
    if (unticks) await phone.tap('同意')
    await phone.tap(form)
    await phone.see(says)
    // Checks all three operations whichever form was used, so a form that sends the wrong one is
    // noticed too.
    for (const operation of [loginByPassword, registerAccount, resetPassword]) {
      expect(phone.sent(operation)).toHaveLength(0)
    }
  })
})

describe('through a login provider', () => {
  test('a newcomer has to bind a phone, and comes in by one tap from then on', async () => {
    const phone = await openPhone({ at: loginPage })
    await phone.tap('微信登录')
    await phone.tap('同意')
    await phone.isAt(/bindingphone\?id=\d+/)
    // Going back from the binding page leaves the provider's account waiting, and a sign-in by
    // password can bind it. The request therefore has to name the provider in `type`.
    await phone.tap('返回')
    await phone.see('没有绑定手机号,请登录账号绑定')
    await fill(phone, { 请输入手机号: demoUser.phone, 请输入密码: 'wrong' })
    await phone.tap('登录')
    await phone.see('手机号或密码错误')
    expect(phone.sent(loginByPassword)[0]!.fields.type).toBe('weixin')

    // Until then they are a guest to every other page.
    await phone.tap('返回')
    await phone.see('还没有青瞭设备')
    expect(phone.stored('uid')).toBeNull()
    await phone.tap('消息列表')
    await phone.tap('微信登录')
    await phone.tap('同意')
    // The provider's account is known by now but still has no phone. The message stands for a
    // while before the binding page opens, so the clock is moved on.
    await phone.see('请先绑定手机号')
    pass(2)
    await phone.isAt(/bindingphone\?id=\d+/)
    await fillInCode(phone, '13500000007')
    await phone.tap('绑定')
    await phone.see('绑定成功')
    pass(2)
    await phone.isAt('/pages/index/message')
    const uid = phone.stored('uid')

    // Removing `uid` signs the farmer out, and the changed address makes the restart begin at the
    // login page. The same `uid` afterwards shows that the provider alone found the account again.
    localStorage.removeItem('uid')
    history.replaceState(null, '', `#${loginPage}`)
    await phone.restart()
    await phone.tap('微信登录')
    await phone.tap('同意')
    await phone.see('登录成功')
    pass(2)
    await phone.isAt(devices)
    expect(phone.stored('uid')).toBe(uid)

    // Another phone comes with a provider account not yet bound. Giving a number that already has
    // an account must sign in to that one instead of making a second.
    const nextPhone = await openPhone({ at: loginPage })
    await nextPhone.tap('微信登录')
    await nextPhone.tap('同意')
    await nextPhone.isAt(/bindingphone\?id=\d+/)
    await fillInCode(nextPhone, '13500000007')
    await nextPhone.tap('绑定')
    await nextPhone.see('该手机号已有账号，已为您登录')
    expect(nextPhone.stored('uid')).toBe(uid)
  })

  test('a newcomer who wanted to buy is back at the goods', async () => {
    // The goods have to be found again after two detours, the login page and the binding page.
    const phone = await openPhone({ at: '/pages/index/connect' })
    await phone.tap(/大棚控制器/)
    await phone.tap('立即购买')
    await phone.tap('QQ登录')
    await phone.tap('同意')
    await phone.isAt(/bindingphone\?id=\d+/)
    await fillInCode(phone, '13500000010')
    await phone.tap('绑定')
    await phone.see('绑定成功')
    pass(2)
    await phone.isAt(/connectDetail/)
    await phone.see('￥2680')
  })

  test('declining changes nothing, and neither does a network that fails', async () => {
    const phone = await openPhone({ at: loginPage })
    await phone.tap('QQ登录')
    // Declining has to clear the waiting message, or the page would seem busy for good.
    await phone.tap('拒绝')
    await phone.dontSee('正在登录')

    phone.fails(findThirdPartyUser)
    await phone.tap('QQ登录')
    await phone.tap('同意')
    await phone.see('登录失败请重试')
    expect(phone.stored('uid')).toBeNull()
  })
})

describe('at the greenhouse front', () => {
  test('a tap on WeChat leads to the greenhouses, and nothing lies below them', async () => {
    const phone = await openPhone({ at: chooser })
    await phone.tap('微信登录')
    await phone.tap('同意')
    await phone.isAt(greenhouses)
    expect(phone.stored('loginState')).toBe(1)
    await phone.see('您暂时还没有大棚')
    // Going back must lead to the devices and not to the chooser, which would ask someone already
    // signed in to sign in again.
    await phone.tap('返回')
    await phone.isAt(devices)
  })

  test('the demo farmer signs in with an account', async () => {
    const phone = await openPhone({ at: chooser })
    await phone.tap('稷岚账号登录')
    await fill(phone, { 请输入手机号: demoUser.phone, 请输入密码: demoUser.password })
    await phone.tap('登录')
    await phone.see('1号番茄棚')
    // An account leaves 2 here, where the sign-in through WeChat above leaves 1.
    expect(phone.stored('loginState')).toBe(2)
  })
})
