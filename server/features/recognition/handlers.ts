import {
  loadDiseaseLibrary,
  recognizeCropDisease,
  uploadFailed,
  type Recognition,
} from '../../../src/features/recognition/operations'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import { cloudPicture } from '../../../src/shell/pictures'
import { handle, handleInSteps } from '../../handler'
import { outsideQueue } from '../../fairQueue'
import { Refusal } from '../../refusal'
import { askOutside } from '../../outsideServices'
import { keepPicture, readPicture } from '../../pictures/uploads'
import { entriesOf } from '../knowledge/entries'
import { recogniseApart } from './apart'
import { photographedNames } from './classes'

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
    if (!crop) return failure
    try {
      // Whatever else came along with the photo, such as where it was taken, goes no further.
      const picture = await readPicture(client, photo)
      const recognised = await askService(code, picture)
      if (recognised) return recognised
      const candidates = await outsideQueue(() => recogniseApart(crop.name, picture))
      if (!candidates.length) return failure
      return {
        msg: candidates.map(({ name, score }) => `${name}:${score}#`).join(''),
        // A guest's photo is kept nowhere: they get it back.
        qiniu_url: user ? cloudPicture(await keepPicture(db, { user, client }, photo)) : inAddress(picture),
      }
    } catch (error) {
      // Whoever finds the servers too busy needn't take another photo.
      if (error instanceof Refusal && error.status !== 429) return failure
      throw error
    }
  }),
]

const inAddress = (picture: Uint8Array) => `data:image/jpeg;base64,${Buffer.from(picture).toString('base64')}`

const askService = (code: string, picture: Uint8Array<ArrayBuffer>) =>
  askOutside<Recognition>('recognition', {
    path: `/up_photo/${code}`,
    method: 'POST',
    fields: () => ({}),
    file: { name: 'photo', content: new File([picture], 'photo.jpg', { type: 'image/jpeg' }) },
    patience: 50_000,
  })
