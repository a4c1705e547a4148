/*
 * Walks through the knowledge pages as a farmer would, on a phone from the test harness whose
 * operations can be made to fail and recover. The tests follow a crop from the catalogue to its
 * remedies, check what a list shows without a network, and check that changing the crop leaves no
 * rows of the former one.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { listDiseaseSolutions } from './menu/operations'
import { loadCropDeficiencyKnowledge } from './operations'
import { searchSymptomsByCrop } from './symptoms/operations'

const folder = '/pages/services/search'

test('from the catalogue a farmer comes to all that is known of a crop', async () => {
  const phone = await openPhone({ at: `${folder}/Integratedquery/raisecrops/raisecrops` })
  await phone.type('输入关键字搜索', '西红柿')
  await phone.tap('番茄')
  await phone.tap('病害')
  await phone.see('番茄病害查询', '晚疫病')
  // Set after the list has loaded, so the entry's own text still shows and just the medicines are
  // missing. The retry then has to bring them without leaving the page.
  phone.fails(listDiseaseSolutions)
  await phone.tap(/^早疫病/)
  await phone.see(/同心轮纹/, '药剂没有加载出来')
  phone.recovers(listDiseaseSolutions)
  await phone.tap('重新加载')
  await phone.see('病害防治药物', '250克/升嘧菌酯悬浮剂(低毒)', '打药后等5天再采', /戴口罩、手套/)
  await phone.tap('返回')
  await phone.tap('返回')

  await phone.tap('缺素')
  await phone.tap(/^缺钙/)
  await phone.see(/症状：果实脐部/, '施肥方案', '叶面喷施方案', '解决方案 1')
  await phone.tap('防治方法')
  await phone.see(/均匀供水/)
  await phone.tap('返回')
  await phone.tap('返回')

  await phone.tap('查价格')
  await phone.see('番茄价格查询', /寿光蔬菜批发市场[^]+?[\d.]+元/)
  await phone.tap('返回')
  await phone.tap('查标准')
  await phone.tap(/^日光温室\s*番茄，绿色/)
  await phone.see('准备期', '采收期')
})

test('a crop’s list stands there without a network once it has been seen, and before that says what is wrong', async () => {
  const at = `${folder}/Integratedquery/cropsdiseaseinfo/cropsdiseaseinfo?id=29&type=8&name=番茄`
  const phone = await openPhone({ at, offline: true })
  await phone.see('番茄缺素方案', '网络连接失败')
  // A failed request must not read as a crop about which nothing is known.
  await phone.dontSee('暂无此作物信息')
  phone.network.offline = false
  await phone.tap('重新加载')
  await phone.see('缺镁')
  // From here the server no longer gives the list, so the row tapped after the restart has to come
  // from what the phone kept.
  phone.fails(loadCropDeficiencyKnowledge)
  await phone.restart()
  await phone.tap(/^缺镁/)
  await phone.see('危害症状', /叶脉仍是绿色/, /1%硫酸镁溶液/)
})

test('no disease ever stands under another crop’s name', async () => {
  const phone = await openPhone({ at: `${folder}/symptom/symptom` })
  await phone.see('请选择查询作物...')
  // Until a crop is chosen, no search may go out.
  expect(phone.sent(searchSymptomsByCrop)).toEqual([])
  const choose = async (crop: string) => {
    await phone.tap(/^作物/)
    await phone.tap(crop)
  }
  await choose('番茄')
  await phone.tap(/^番茄-早疫病/)
  await phone.see('病原体', '茄链格孢，真菌', /嘧菌酯悬浮剂（低毒）：24～32毫升\/亩/)
  await phone.tap('返回')

  phone.fails(searchSymptomsByCrop)
  await choose('黄瓜')
  await phone.see('网络连接失败')
  // Neither the tomato's rows nor the text for an empty result may stand in for the cucumber's
  // failed search.
  await phone.dontSee('番茄', '没有找到当前作物的病虫害')
  phone.recovers(searchSymptomsByCrop)
  await phone.tap('重新加载')
  await phone.see('黄瓜-霜霉病')
  await phone.restart()
  await phone.see('黄瓜-霜霉病')
})
