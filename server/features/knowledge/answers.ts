import {
  loadCropPestKnowledge,
  loadDiseaseMedicines,
  loadSolutionPlans,
  type SolutionPlan,
} from '../../../src/features/knowledge/operations'
import { answer, Refusal, wholeNumber } from '../../answer'
import { entriesOf, medicinesOf, plansOf } from './entries'

export const answers = [
  answer(loadCropPestKnowledge, async ({ fields, db }) => {
    const pests = await entriesOf(db, wholeNumber(fields.cropid), 'pest')
    const rows = pests.map(({ id, name, symptom, cause, control, picture }) => ({
      bname: name,
      symptom,
      diseaserule: cause,
      farmemethod: control,
      img_List: [{ photopath: picture }],
      diseaseid: id,
    }))
    return { taVelo_diseaseInfosBycate: { crops_List: rows } }
  }),

  answer(loadDiseaseMedicines, async ({ fields, db }) => {
    const medicines = await medicinesOf(db, wholeNumber(fields.diseaseid))
    const rows = medicines.map(({ contents, activeIngredient, dosageForm, toxicity, dosage }) => ({
      contents,
      activeIngredient,
      dosageform: dosageForm,
      poisonrate: toxicity,
      dosage,
    }))
    return { taVelo_DiseasePhotosInfo: { crops_List: rows } }
  }),

  answer(loadSolutionPlans, async ({ fields, db }) => {
    // One digit for the kind, 1 for the only solution that an entry has, and the entry's id
    const [, entry] = fields.flagInfo.match(/^[123]1(\d+)$/) ?? []
    if (!entry) throw new Refusal(0, '请求有误')
    const plans = new Map<string, SolutionPlan>()
    for (const { mode, detail } of await plansOf(db, wholeNumber(entry))) {
      const plan = plans.get(mode) ?? { Mode: mode, solu_List: [] }
      plan.solu_List.push({ detail })
      plans.set(mode, plan)
    }
    return { taVelo_FertilizSolution: { Mode_List: [...plans.values()] } }
  }),
]
