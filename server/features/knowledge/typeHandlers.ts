/*
 * Answers the app's questions about a crop by reading stored entries and renaming their columns to
 * the keys of each operation. The list handlers go through `listed`, with `ailment` and `disorder`
 * shaping the rows that several kinds share. Medicines and plans are asked for later, by the entry
 * ids that those rows carried.
 */
import {
  loadCropDeficiencyKnowledge,
  loadCropDifficultCaseKnowledge,
  loadCropDiseaseKnowledge,
  loadCropPestKnowledge,
  loadCropSoilKnowledge,
  loadCropStressKnowledge,
  loadCropVarietyKnowledge,
  loadDiseaseMedicines,
  loadSolutionPlans,
  type AilmentRow,
  type DisorderRow,
  type SolutionPlan,
} from '../../../src/features/knowledge/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { entriesOf, medicinesOf, plansOf, type KnowledgeEntry } from './entries'
import { disorderFlags, type Kind } from './tables'

/**
 * Works for whichever kind it is given: `show` alone decides the row, and so the row type that the
 * handler returns. The crop's id comes as text and must pass `wholeNumber` before the query.
 */
async function listed<Row>(db: Database, cropid: string, kind: Kind, show: (entry: KnowledgeEntry) => Row) {
  return { crops_List: (await entriesOf(db, wholeNumber(cropid), kind)).map(show) }
}

const ailment = ({ id, name, symptom, cause, control, picture }: KnowledgeEntry): AilmentRow => ({
  bname: name,
  symptom,
  diseaserule: cause,
  farmemethod: control,
  img_List: [{ photopath: picture }],
  diseaseid: id,
})

/**
 * `flag`, `solutionId` and `bid` in a row make up the `flagInfo` that `loadSolutionPlans` reads. A
 * stress entry with id 1005 gets '2', '1' and '1005', thus '211005'. A kind outside
 * `disorderFlags` would get '0', which the pattern there refuses.
 */
const disorder = ({ id, kind, name, brief, symptom, cause, control, picture }: KnowledgeEntry): DisorderRow => ({
  bname: name,
  aname: name,
  disName: brief,
  varforster: symptom,
  vargrowth: cause,
  varfeature: control,
  photopath: picture,
  flag: String(disorderFlags.indexOf(kind) + 1),
  solutionId: '1',
  bid: String(id),
})

/** What is known of a crop, one kind after the other. */
export const typeHandlers = [
  handle(loadCropDiseaseKnowledge, async ({ fields, db }) => ({
    taVelo_disease_photosinfosInfo: await listed(db, fields.cropid, 'disease', ailment),
  })),
  handle(loadCropPestKnowledge, async ({ fields, db }) => ({
    taVelo_diseaseInfosBycate: await listed(db, fields.cropid, 'pest', ailment),
  })),
  handle(loadCropStressKnowledge, async ({ fields, db }) => ({
    taVelo_fertiliz_by_flagInfo: await listed(db, fields.cropid, 'stress', disorder),
  })),
  handle(loadCropDeficiencyKnowledge, async ({ fields, db }) => ({
    taVelo_fertiliz_by_flagTInfo: await listed(db, fields.cropid, 'deficiency', disorder),
  })),

  handle(loadCropSoilKnowledge, async ({ fields, db }) => {
    const { crops_List: rows } = await listed(db, fields.cropid, 'soil', disorder)
    // One call fetches the plans of all rows, rather than one call for each.
    const plans = await plansOf(db, ...rows.map(({ bid }) => wholeNumber(bid)))
    // Ids are numbers in the plans but text in the rows, so they are compared as text.
    const countPlans = (entry: string) => plans.filter(({ entryId }) => String(entryId) === entry).length
    // For soil, `varforster` holds the number of plans, so the symptom moves to a key of its own.
    // Rows are counted, not modes: two details under one mode make '2'.
    const counted = rows.map((row) => ({ ...row, symptom: row.varforster, varforster: String(countPlans(row.bid)) }))
    return { taVelo_SoilInfo: { crops_List: counted } }
  }),

  handle(loadCropVarietyKnowledge, async ({ fields, db }) => ({
    taVelo_CropVarInfos: await listed(db, fields.cropid, 'variety', ({ name, symptom, cause, control, picture }) => ({
      aname: name,
      varhabit: symptom,
      vargrowth: cause,
      varfeature: control,
      imaurl: picture,
    })),
  })),

  handle(loadCropDifficultCaseKnowledge, async ({ fields, db }) => ({
    taVelo_DifficultDisInfo: await listed(db, fields.cropid, 'case', ({ name, brief, symptom, picture }) => ({
      bname: name,
      keyword: brief,
      abs: symptom,
      photopath: picture,
    })),
  })),

  handle(loadDiseaseMedicines, async ({ fields, db }) => {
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

  handle(loadSolutionPlans, async ({ fields, db }) => {
    // One digit for the kind, 1 for the only solution that an entry has, and the entry's id
    const [, entry] = fields.flagInfo.match(/^[123]1(\d+)$/) ?? []
    // Without a match there is no `entry`: '411005' is refused for its first digit, '221005' for
    // its second.
    if (!entry) throw new Refusal(0, '请求有误')
    const plans = new Map<string, SolutionPlan>()
    // Gathers the details under their mode. A map keeps the order in which its keys first came, so
    // setting a mode again doesn't move it.
    for (const { mode, detail } of await plansOf(db, wholeNumber(entry))) {
      const plan = plans.get(mode) ?? { Mode: mode, solu_List: [] }
      plan.solu_List.push({ detail })
      plans.set(mode, plan)
    }
    return { taVelo_FertilizSolution: { Mode_List: [...plans.values()] } }
  }),
]
