import type { NineCrop } from '@/features/standards/nineCrops'
import { RequestFailed } from '@/runtime/phone/http'
import { ask } from '@/shell/ask'
import { libraryOf } from './library'
import { matchesIn, readCandidates } from './matches'
import { healthy, recognizeCropDisease, uploadFailed } from './operations'
import type { Recognised } from './recognised'

/** Says what a photo may show, or nothing where it shows no plant. Whatever else goes wrong isn't the photo's fault. */
export async function recognise({ name, code }: NineCrop, photo: File): Promise<Recognised | undefined> {
  const reply = await ask(recognizeCropDisease, { code, photo })
  const { msg, qiniu_url } = (reply.statusCode === 200 && reply.data) || {}
  if (msg === uploadFailed) return undefined
  if (!msg || !qiniu_url) throw new RequestFailed(reply)

  const candidates = readCandidates(msg)
  if (!candidates.length) return undefined
  const library = await libraryOf(name)
  if (!library.length) throw new RequestFailed(reply)
  const isHealthy = candidates[0]!.name === healthy
  return { crop: name, photo: qiniu_url, matches: matchesIn(library, candidates), isHealthy }
}
