import { readDosage, waitBeforeHarvest } from '../../../../src/features/knowledge/dosage'
import type { Crop } from '../../../pictures/crops'
import { library } from '../library'
import type { Medicine } from '../medicines'

/**
 * What a farmer is told who is to spray a medicine against one or several troubles of a crop, such as "蔓枯病、炭疽病".
 * Dose and waiting time are the library's. It throws where the library doesn't list the medicine there.
 */
export function describeTreatment(crop: Crop, troubles: string, medicine: string, advice: string) {
  const { diseases, pests } = library[crop]
  const dosages = troubles.split('、').map((trouble) => {
    const entry = [...diseases, ...pests].find(({ name }) => name === trouble)
    const dosage = entry?.medicines[medicine as Medicine]
    if (!dosage) throw new Error(`The library lists no ${medicine} against ${trouble} of ${crop}`)
    return readDosage(dosage)
  })
  const days = Math.max(...dosages.map(({ daysBeforeHarvest = 0 }) => daysBeforeHarvest))
  const when = days ? `，${waitBeforeHarvest(days)}` : ''
  return [`${troubles}${when}：${medicine}，${dosages[0]!.use}`, advice].filter(Boolean).join('；')
}
