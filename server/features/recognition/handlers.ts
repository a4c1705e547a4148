/*
 * Serves a crop's library of diseases and recognises what a photo of the crop shows. Recognition
 * asks an outside service first, and turns to the server's own thread only if that returns
 * nothing. A photo is kept only after the thread has found something, and only for a user, not for
 * a guest.
 */
import {
  loadDiseaseLibrary,
  recognizeCropDisease,
  uploadFailed,
  type Recognition,
} from '../../../src/features/recognition/operations'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import { cloudPicture } from '../../../src/shell/pictures'
import { handle, handleInSteps } from '../../handler'
import { Refusal } from '../../refusal'
import { askOutside } from '../../outsideServices'
import { keepPicture, readPicture } from '../../pictures/uploads'
import { entriesOf } from '../knowledge/entries'
import { recogniseApart } from './apart'
import { photographedNames } from './classes'

/**
 * Sent as an ordinary answer with an empty picture address, not as an error.
 */
const failure = { msg: uploadFailed, qiniu_url: '' }

export const handlers = [
  handle(loadDiseaseLibrary, async ({ fields, db }) => {
    const diseases = await entriesOf(db, fields.name, 'disease')
    const pests = await entriesOf(db, fields.name, 'pest')
    // What mites leave on a leaf looks like a disease, and is recognised like one.
    const alike = pests.filter(({ name }) => photographedNames.has(name))
    return [...diseases, ...alike].map(({ id, name, brief, symptom, cause, control, picture }) => ({
      name,
      PhotoPath: picture,
      diseaseid: id,
      symptom,
      diseaserule: cause,
      farmemethod: control,
      Remark: brief,
    }))
  }),

  handleInSteps(recognizeCropDisease, async ({ fields: { code, photo }, user, client, db }) => {
    const crop = nineCrops.find((crop) => crop.code === code)
    // A code outside the nine crops ends here, before the photo is read.
    if (!crop) return failure
    try {
      // Without EXIF data, which may say where the photo was taken.
      const picture = await readPicture(client, photo)
      const recognised = await askService(code, picture)
      if (recognised) return recognised
      const candidates = await recogniseApart(client, crop.name, picture)
      if (!candidates.length) return failure
      return {
        msg: candidates.map(({ name, score }) => `${name}:${score}#`).join(''),
        // A guest's photo isn't stored but sent back.
        qiniu_url: user ? cloudPicture(await keepPicture(db, { user, client }, photo)) : inAddress(picture),
      }
    } catch (error) {
      // A busy server is no reason to ask for another photo, as `failure` does.
      if (error instanceof Refusal && error.status !== 429) return failure
      // Besides refusals with 429, this passes on errors of other kinds, such as the thread taking
      // too long.
      throw error
    }
  }),
]

/**
 * The address holds the picture itself in base64, so nothing has to be stored for it.
 */
const inAddress = (picture: Uint8Array) => `data:image/jpeg;base64,${Buffer.from(picture).toString('base64')}`

const askService = (code: string, picture: Uint8Array<ArrayBuffer>) =>
  askOutside<Recognition>('recognition', {
    path: `/up_photo/${code}`,
    method: 'POST',
    // Empty, as the crop's code stands in the path already.
    fields: () => ({}),
    file: { name: 'photo', content: new File([picture], 'photo.jpg', { type: 'image/jpeg' }) },
    patience: 50_000,
  })
