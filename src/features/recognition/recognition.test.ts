/*
 * Follows a photo from its choice to the diseases shown for it, on a simulated phone whose server
 * answers can be scripted. The stored `productName` is the chosen crop, and `recognition` picks
 * out the requests for one crop by its path, to script or count them. The last test needs no phone
 * and gives answers straight to `readCandidates`.
 */
import sharp from 'sharp'
import { expect, test, vi } from 'vitest'
import { sickPlant } from '../../../server/features/knowledge/pictures'
import { eventually, openPhone, type Phone } from '../../../tests/harness/phone'
import { readCandidates } from './matches'
import { loadDiseaseLibrary, recognizeCropDisease } from './operations'

// Only a real browser reads and draws pictures.
vi.mock(import('./photo'), async (original) => ({ ...(await original()), reducePhoto: async (photo) => photo }))

const recognition = (code: string) => ({ ...recognizeCropDisease, path: `/up_photo/${code}` })
const shootingPage = '/pages/photoIndex/photoIndex'

/**
 * Makes a JPEG that can really be recognised, for the test whose answer isn't scripted. JPEG has
 * no transparency, so `flatten` fills it in first.
 */
async function photoOf(...plant: Parameters<typeof sickPlant>) {
  const picture = await sharp(Buffer.from(sickPlant(...plant)()), { density: 48 })
    .flatten()
    .jpeg()
    .toBuffer()
  return new File([new Uint8Array(picture)], 'IMG_0101.jpg', { type: 'image/jpeg' })
}

/**
 * The default photo is no picture, only a text. That is enough where the answer is scripted and
 * `reducePhoto` hands back what it gets.
 */
async function pickPhoto(phone: Phone, photo = new File(['a photo'], 'IMG_0102.jpg', { type: 'image/jpeg' })) {
  await phone.tap('相册选取')
  await phone.pick('选择图片', photo)
}

test('from a photo of a leaf to what helps', async () => {
  const phone = await openPhone({ at: '/pages/photoIndex/indexFront/indexFront' })
  await phone.tap(/^番茄/)
  await phone.see('稷岚番茄病害识别')
  await pickPhoto(phone, await photoOf('番茄', '早疫病'))
  await phone.see('识别结果', /早疫病\n匹配度 \d/)
  await phone.restart()
  await phone.tap(/^早疫病/)
  await phone.see(/同心轮纹/, '最新药剂', /嘧菌酯.+悬浮剂\(低毒\)/)
  await phone.tap('防治方法')
  await phone.see(/放风排湿/)
  await phone.tap('返回')
  await phone.tap('更多关于番茄的信息')
  await phone.see('关于“番茄”', /\d+\n?病害收纳/, /\d+\n?虫害收纳/)
  await phone.tap(/病害收纳/)
  await phone.see('番茄病害')
  await phone.tap('返回')
  await phone.tap(/种植标准/)
  await phone.isAt('/pages/plant/plantStandardQuery/plantStandardQuery')
})

test('the diseases of a crop are asked for again when they are missing, and none that came are lost', async () => {
  const phone = await openPhone({ at: shootingPage, storage: { productName: '梨' } })
  // The library is asked for by another name than the stored one, 梨树 for 梨, but kept under 梨.
  await expect.poll(() => phone.sent(loadDiseaseLibrary).map(({ fields }) => fields.name)).toEqual(['梨树'])
  await expect.poll(() => phone.stored('梨resultData')).toHaveLength(16)
  // An empty answer must not replace the 16 diseases that are stored.
  phone.answers(loadDiseaseLibrary, { code: 1, msg: '', result: '' })
  await phone.restart()
  await expect.poll(() => phone.sent(loadDiseaseLibrary)).toHaveLength(2)
  expect(phone.stored('梨resultData')).toHaveLength(16)

  localStorage.removeItem('梨resultData')
  phone.recovers(loadDiseaseLibrary)
  // The unknown name has the best score, 99, and still gets no row, as the library has nothing for
  // it. The others keep the answer's order, 8.5 before 70.
  phone.answers(recognition('lishu'), { msg: '黑星病:8.5#锈病:70%#没听说过:99#', qiniu_url: '/cloud/1.jpg' })
  await pickPhoto(phone)
  await phone.see(/黑星病\n匹配度 8.5%[^]+锈病\n匹配度 70%/)
  await phone.dontSee('没听说过')
})

test('without a chosen crop the crops are shown first', async () => {
  for (const link of [shootingPage, '/pages/photoIndex/identify/identify?type=2']) {
    const phone = await openPhone({ at: link })
    await phone.isAt('/pages/photoIndex/indexFront/indexFront')
  }
})

test('what is no disease is said, too, and so is how sure that is', async () => {
  const phone = await openPhone({ at: shootingPage, storage: { productName: '番茄' } })
  phone.answers(recognition('xihongshi'), { msg: '健康:92.5#', qiniu_url: '/cloud/1.jpg' })
  await pickPhoto(phone)
  await phone.see(/健康\n匹配度 92.5%/, '对照的是番茄病害')
  await phone.dontSee(/拿不准/)
  // A disease that the recogniser hasn't learnt looks healthy to it.
  await phone.see(/如果看到病斑.+请对照下面的图片/, /番茄的照片只能认出疮痂病、早疫病/)
  await phone.tap(/^灰霉病/)
  await phone.see('最新药剂')
  await phone.tap('返回')
  await phone.tap('返回')

  phone.answers(recognition('xihongshi'), { msg: '缺素:42#叶螨:17#', qiniu_url: '/cloud/1.jpg' })
  await pickPhoto(phone)
  await phone.see(/拿不准/, /缺素\n匹配度 42%[^]+不是病害/)
  await phone.tap(/^叶螨/)
  await phone.see(/叶背有细丝/)
  await phone.tap('返回')
  await phone.tap(/^缺素/)
  await phone.see('番茄缺素方案', /缺镁/)
})

test('a crop that photos don’t tell yet is named before a photo is taken, and after it all diseases are shown', async () => {
  const phone = await openPhone({ at: shootingPage, storage: { productName: '黄瓜' } })
  await phone.see('黄瓜的照片还认不了')
  await phone.tap('按症状查病害')
  await phone.isAt('/pages/services/search/symptom/symptom?id=33&name=黄瓜')
  await phone.tap('返回')
  // For this name `recognise` lists the whole library with an empty `jingdu`, so no row has a
  // score to show.
  phone.answers(recognition('huanggua'), { msg: '暂不支持:0#', qiniu_url: `/cloud//${'a'.repeat(32)}.jpg` })
  await pickPhoto(phone)
  await phone.see('黄瓜的照片还认不了，请对照下面的图片和症状，或者问专家', /霜霉病\n多角形黄斑/, /绵腐病/)
  await phone.dontSee(/匹配度/)
  await phone.tap('问专家')
  await phone.isAt('/pages/quan/ask?mysub=1&id=33&name=黄瓜')
  // The photo that was recognised goes along.
  await phone.control('查看照片')
})

test('a photo that wasn’t recognised, or not taken at all, leads back to where the next one is taken', async () => {
  const phone = await openPhone({ at: shootingPage, storage: { productName: '番茄' } })
  phone.answers(recognition('xihongshi'), { msg: '上传失败', qiniu_url: '' })
  await pickPhoto(phone)
  await phone.see('没有识别成功', '拍照指南')
  await phone.tap('重新拍照')
  await phone.isAt(shootingPage)

  // A status other than 200 makes `recognise` throw, which offers to send the photo again. The
  // failed upload above gave no result instead, and asks for a new photo.
  phone.answers(recognition('xihongshi'), '<html>Bad Gateway' as never, 502)
  await pickPhoto(phone)
  await phone.see('照片没有发出去')
  phone.fails(recognition('xihongshi'))
  await phone.tap('再发一次')
  // The failed upload, the 502 and this failure make three.
  await expect.poll(() => phone.sent(recognition('xihongshi'))).toHaveLength(3)
  await phone.see('照片没有发出去')
  phone.answers(recognition('xihongshi'), { msg: '早疫病:92.5#', qiniu_url: '/cloud/1.jpg' })
  await phone.tap('再发一次')
  await phone.see(/早疫病\n匹配度 92.5%/)
  await phone.tap('返回')

  await phone.tap('拍照识别番茄')
  const chooser = await phone.control('选择图片')
  chooser.dispatchEvent(new Event('cancel'))
  await phone.isAt(shootingPage)
  await phone.see('相册选取')
  // The fourth was the one that succeeded; a cancelled choice sends nothing.
  expect(phone.sent(recognition('xihongshi'))).toHaveLength(4)
})

test('where file fields have no `cancel` event, a tap after the return opens the next chooser', async () => {
  // Kept before the stub takes its place, or the stub would call itself without end.
  const { Headers: RealHeaders } = globalThis
  // Makes real headers, but its own prototype has none of their methods, so a check for one finds
  // nothing there. An arrow function couldn't be called with `new`.
  vi.stubGlobal('Headers', function Headers(init?: HeadersInit) {
    return new RealHeaders(init)
  })
  const phone = await openPhone({ at: shootingPage, storage: { productName: '番茄' } })
  await phone.tap('拍照识别番茄')
  const camera = await phone.control('选择图片')
  // The finger comes down some time before the tap is complete.
  window.dispatchEvent(new Event('pointerdown'))
  // The old file field has to be gone first, or the last line could find it instead of the new
  // one.
  await eventually(() => expect(camera.isConnected).toBe(false))
  await phone.tap('相册选取')
  await phone.control('选择图片')
})

// Scores are compared as numbers: as texts, 9.5 would beat 10.2. The better 灰霉病 stands where it
// came, behind 早疫病. When 10 and 10.0 tie, the first stays.
test.each([
  ['早疫病:92.5#灰霉病:3.1#', ['早疫病 92.5', '灰霉病 3.1']],
  [' 早 疫病 g: 92.5 % #', ['早疫病 92.5']],
  ['灰霉病:9.5#早疫病:1#灰霉病:10.2#', ['早疫病 1', '灰霉病 10.2']],
  ['灰霉病:10#早疫病:1#灰霉病:10.0#', ['灰霉病 10', '早疫病 1']],
  ['#', []],
])('"%s" names each disease once, with its best score', (msg, expected) => {
  expect(readCandidates(msg).map(({ name, jingdu }) => `${name} ${jingdu}`)).toEqual(expected)
})
