/*
 * Joins the recogniser's text answer with the crop's disease library into one result. The reply is
 * judged first, then its candidates are read, and the library is asked for only when there are
 * some.
 */
import type { NineCrop } from '@/features/standards/nineCrops'
import { RequestFailed } from '@/runtime/phone/http'
import { ask } from '@/shell/ask'
import { libraryOf } from './library'
import { matchesIn, readCandidates } from './matches'
import { notLearnt, recognizeCropDisease, uploadFailed } from './operations'
import { toldByPhoto } from './photographed'
import type { Recognised } from './recognised'

/** Says what a photo may show, or nothing where it shows no plant. Throws `RequestFailed` for any other failure. */
export async function recognise({ name, code }: NineCrop, photo: File): Promise<Recognised | undefined> {
  const reply = await ask(recognizeCropDisease, { code, photo })
  const { msg, qiniu_url } = (reply.statusCode === 200 && reply.data) || {}
  // Has to come before the next check: this message may come with an empty address, which would
  // throw there.
  if (msg === uploadFailed) return undefined
  if (!msg || !qiniu_url) throw new RequestFailed(reply)

  const candidates = readCandidates(msg)
  if (!candidates.length) return undefined
  const library = await libraryOf(name)
  if (!library.length) throw new RequestFailed(reply)
  const isNotLearnt = candidates[0]!.name === notLearnt
  // Whatever a photo can tell, or this one named, is kept out of `others`.
  const shown = [...toldByPhoto(name), ...candidates.map((candidate) => candidate.name)]
  const others = isNotLearnt ? [] : library.filter((disease) => !shown.includes(disease.name))
  const matches = isNotLearnt
    ? library.map((disease) => ({ name: disease.name, jingdu: '', disease }))
    : matchesIn(library, candidates)
  return { crop: name, photo: qiniu_url, matches, others, isNotLearnt }
}
