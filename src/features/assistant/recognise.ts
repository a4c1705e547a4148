import { whileLoading } from '@/runtime/feedback/toast'
import { PhoneFailure } from '@/runtime/phone/failure'
import { ask } from '@/shell/ask'
import { $getUid } from '@/shell/user'
import { recognizeSpeech } from './operations'
import { $token } from './speechToken'

/** Lets the speech service write down what the phone has recorded; '' when it understood nothing. */
async function recognise(file: File): Promise<string> {
  const { data } = await whileLoading('识别中', () => ask(recognizeSpeech, { file })).catch(() => {
    throw new PhoneFailure('语音上传失败')
  })
  const code = Number(data.code)
  if (code === 1) return data.result
  if (code === 0) return ''
  throw new PhoneFailure(data.msg)
}

/** Nothing for guests, and as long as no speech service is known. */
export const findRecogniser = () => ($token() && $getUid() ? recognise : undefined)
