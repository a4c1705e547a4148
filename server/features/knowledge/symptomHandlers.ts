/*
 * Answers a search by crop name with its diseases, then its pests, each with its medicines written
 * out as text. The medicines of all ailments are fetched in one call and then shared out by
 * entryId, which spares a query for each ailment.
 */
import { readDosage, waitBeforeHarvest } from '../../../src/features/knowledge/dosage'
import { sprayingSafely } from '../../../src/features/knowledge/sprayingSafely'
import { searchSymptomsByCrop } from '../../../src/features/knowledge/symptoms/operations'
import { cropNamed } from '../../../src/features/standards/cropNames'
import { handle } from '../../handler'
import { orEmpty } from '../standards/records'
import { entriesOf, medicinesOf } from './entries'

/** What a crop suffers from, with all that is known of it. */
export const symptomHandlers = [
  handle(searchSymptomsByCrop, async ({ fields, db }) => {
    const crop = cropNamed(fields.name)
    const ailments = [...(await entriesOf(db, crop, 'disease')), ...(await entriesOf(db, crop, 'pest'))]
    const medicines = await medicinesOf(db, ...ailments.map(({ id }) => id))
    const chemistryFor = (entry: number) =>
      medicines
        .filter(({ entryId }) => entryId === entry)
        .map(({ contents, activeIngredient, dosageForm, toxicity, dosage }) => {
          const { use, daysBeforeHarvest } = readDosage(dosage)
          // The wait before harvest goes in front of the medicine, and is left out where the
          // dosage names no days or 0.
          const wait = daysBeforeHarvest ? `${waitBeforeHarvest(daysBeforeHarvest)}。` : ''
          return `${wait}${contents}${activeIngredient}${dosageForm}（${toxicity}）：${use}`
        })
        .join('\n')
    // Without medicines chemistryFor gives '', so the advice on spraying is added just where there
    // is something to spray.
    const found = ailments.map(({ id, name, brief, symptom, etiology, cause, control, picture }) => ({
      thumb: picture,
      name: crop,
      pname: name,
      type: brief,
      symptom,
      etiology,
      occurrence: cause,
      farming: control,
      chemistry: chemistryFor(id) ? `${chemistryFor(id)}\n${sprayingSafely}` : '暂无登记的药剂',
    }))
    return { qvmodalproductNameInfo: orEmpty(found) }
  }),
]
