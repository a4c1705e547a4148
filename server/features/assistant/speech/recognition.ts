import { MPEGDecoder } from 'mpg123-decoder'
import { recognizeSpeech } from '../../../../src/features/assistant/operations'
import { handleInSteps } from '../../../handler'
import { Refusal } from '../../../refusal'
import { askOutside } from '../../../outsideServices'
import { serviceToken } from './service'

/** Ten seconds have a tenth of a megabyte. */
const largest = 300_000
/** The service heard only noise, or nothing. */
const unclear = [3301, 3307]

interface Recognised {
  err_no: number
  result?: string[]
}

/** Turns a recording into text. The recording goes to the speech service, and is kept nowhere. */
export const recognitionAnswer = handleInSteps(recognizeSpeech, async ({ fields: { file } }) => {
  const token = await serviceToken()
  if (!token) throw new Refusal(2, '语音识别没有接通，请输入文字')
  const samples = file instanceof File && file.size <= largest ? await decode(file) : undefined
  if (!samples) throw new Refusal(0, '没有听清楚')
  const speech = Buffer.from(samples.buffer)
  const unavailable = new Refusal(2, '语音识别暂时无法使用，请输入文字')
  const reply = await askOutside<Recognised>('speech', {
    path: '/server_api',
    method: 'POST',
    json: {
      format: 'pcm',
      rate,
      channel: 1,
      cuid: 'jilan',
      token,
      speech: speech.toString('base64'),
      len: speech.length,
    },
  }).catch(() => {
    throw unavailable
  })
  const [text = ''] = reply?.result ?? []
  const sentence = text.replace(/[，。,.]$/, '')
  if (sentence) return `${sentence}。`
  const isUnclear = !reply?.err_no || unclear.includes(reply.err_no)
  throw isUnclear ? new Refusal(0, '没有听清楚') : unavailable
})

/** As phones record, and as the service wants it. */
const rate = 16_000

/** The service takes no mp3. */
async function decode(file: File): Promise<Int16Array | undefined> {
  const decoder = new MPEGDecoder()
  await decoder.ready
  try {
    const { channelData, sampleRate } = decoder.decode(new Uint8Array(await file.arrayBuffer()))
    const [sound] = channelData
    return sampleRate === rate && sound?.length ? Int16Array.from(sound, (value) => value * 0x7fff) : undefined
  } finally {
    decoder.free()
  }
}
