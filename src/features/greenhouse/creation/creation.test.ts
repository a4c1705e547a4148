/*
 * Follows a farmer from a form or a scanned code to a greenhouse with a bound controller,
 * including the ways in which this breaks off: lost replies, a refused binding, leaving early and
 * an address that can't be located. The tests check that a retry resumes where the last attempt
 * ended, and that neither a second greenhouse nor an unwanted binding comes of it.
 */
import { expect, test } from 'vitest'
import { sampleControllers } from '../../../../server/features/greenhouse/demo'
import { pass } from '../../../../tests/harness/clock'
import { openPhone, type Phone } from '../../../../tests/harness/phone'
import { bindGreenhouseController, fetchControllerRegistration } from '../binding/operations'
import { createGreenhouse, geocodeAddress } from './operations'

const [first = '', , third = ''] = sampleControllers.free

/**
 * Waits until the form is back, because the crop is chosen on another page and the next step needs
 * the form's fields.
 */
async function chooseCrop(phone: Phone) {
  await phone.tap(/选择产品/)
  await phone.tap('辣椒')
  await phone.isAt('Addshed')
}

test('a farmer scans a controller, creates its greenhouse, and opens it with live readings', async () => {
  const phone = await openPhone({ signedIn: true, scans: first })
  await phone.tap('添加设备')
  await phone.tap(/青庐/, 1)
  await phone.type('大棚名称', '')
  await phone.tap('保存')
  await phone.see('请输入大棚名称')
  await phone.type('大棚名称', '4号棚')
  await phone.tap('保存')
  await phone.see('请选择大棚种植品种')
  await chooseCrop(phone)
  await phone.tap(/农场地址/)
  await phone.type('地址', '山东省潍坊市寿光市洛城街道')
  await phone.tap('确定')
  await phone.see('洛城街道')

  // Whatever gets lost on the way, one greenhouse comes of it.
  phone.losesReply(createGreenhouse)
  // The servers have created the greenhouse although the farmer reads of a failure. Scanning the
  // same code again must therefore lead to the one that waits, not to an empty form.
  await phone.tap('保存')
  await phone.see('网络请求失败')
  phone.recovers(createGreenhouse)
  await phone.tap('返回')
  await phone.tap('添加设备')
  await phone.tap(/青庐/, 1)
  await phone.see('大棚已创建，设备没有绑定', '4号棚', '辣椒', '洛城街道')
  phone.losesReply(bindGreenhouseController)
  await phone.tap('再试一次')
  await phone.see('网络连接失败,请检查网络设置', '大棚已创建，设备没有绑定')
  phone.recovers(bindGreenhouseController)
  // The greenhouse's id has to outlast the restart, so that trying again repeats only the binding.
  await phone.restart()
  await phone.tap('再试一次')
  await phone.see('设备添加成功')
  pass(1)

  await phone.isAt('cloudDevice')
  await phone.tap('青庐')
  await phone.see('4号棚')
  expect(phone.controls(/4号/)).toHaveLength(1)
  await phone.tap(/4号棚/)
  await phone.see('4号棚', '℃')
})

test('a greenhouse whose controller somebody else was quicker to bind gets another one', async () => {
  const phone = await openPhone({ signedIn: true, at: `/pages/wlServices/agricultural/Addshed/newAddshed?id=${third}` })
  await chooseCrop(phone)
  // A refusal in a proper reply means that this controller can't be had, so the page for adding
  // another one opens. A lost reply would instead let the farmer try the same one again.
  phone.answers(bindGreenhouseController, { code: 0, msg: '设备已被其他人绑定', result: '' })
  await phone.tap('保存')
  await phone.see('大棚已创建，设备没有绑定', '设备已被其他人绑定')
  await phone.tap('确定')
  await phone.isAt('equipment/equipment')
})

test('a greenhouse without a controller gets one by its code', async () => {
  const phone = await openPhone({ signedIn: true, at: '/pages/wlServices/wlindex/wlIndexNew' })
  await phone.tap('添加大棚')
  await phone.type('大棚名称', '5号黄瓜棚')
  await chooseCrop(phone)
  await phone.tap('保存')
  await phone.see('添加成功')
  // The offer of a controller comes 2.1 seconds after the creation, so three seconds are enough to
  // bring it up.
  pass(3)
  await phone.see('您的大棚还没有添加设备')
  await phone.tap('确定')
  await phone.tap('手动录入')
  for (const [code, said] of [
    ['', '请输入有效设备码'],
    [sampleControllers.unknown, '无法绑定设备'],
  ] as const) {
    await phone.type('请输入设备编号', code)
    await phone.tap('确定')
    await phone.see(said)
  }
  // Small letters and spaces are accepted in a code typed by hand.
  await phone.type('请输入设备编号', 'ql26 0700 0312')
  await phone.tap('确定')
  await phone.see('设备添加成功，正在跳转')
  pass(3)
  await phone.isAt('Inside/newInside')
  await phone.see('5号黄瓜棚', '℃')
})

test('a controller stays free when the farmer leaves before it is found', async () => {
  const phone = await openPhone({ signedIn: true, at: '/pages/wlServices/agricultural/equipment/equipment?id=104' })
  let find = () => {}
  // Holds back the reply about the controller until find is called, which happens only after the
  // farmer has left. Binding would be the next step, and it must not follow then.
  phone.network.answer(fetchControllerRegistration, async (askServers) => {
    await new Promise<void>((resolve) => (find = resolve))
    return askServers()
  })
  await phone.tap('手动录入')
  await phone.type('请输入设备编号', third)
  await phone.tap('确定')
  await phone.see('请等待')
  await phone.tap('返回')
  await phone.isAt('cloudDevice')
  find()
  await phone.rest()
  expect(phone.sent(bindGreenhouseController)).toHaveLength(0)
})

test('a new address never keeps the position of the one before', async () => {
  const phone = await openPhone({ signedIn: true, at: '/pages/wlServices/agricultural/Addshed/Addshed' })
  const moveTo = async (address: string) => {
    await phone.tap(/农场地址/)
    await phone.type('地址', address)
    await phone.tap('确定')
    await phone.see(address)
  }
  await phone.type('填写名字', '6号番茄棚')
  await chooseCrop(phone)
  await moveTo('山东省潍坊市寿光市')
  // The first address has to be looked up before lookups start to fail; otherwise there would be
  // no earlier position that could wrongly be kept. The second address is then saved with empty
  // coordinates.
  await expect.poll(() => phone.sent(geocodeAddress)).toHaveLength(1)
  phone.fails(geocodeAddress)
  await moveTo('山东省济南市')
  await phone.tap('保存')
  await phone.see('添加成功')
  pass(3)
  expect(phone.sent(createGreenhouse)[0]!.fields).toMatchObject({ ghaddress: '山东省济南市', ghlng: '', ghLat: '' })
  await phone.tap('取消')
  await phone.isAt('cloudDevice')
})
