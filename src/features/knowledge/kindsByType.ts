/*
 * Turns the app server's replies about a crop into knowledge rows, one kind for each type number.
 * `listed` fetches a whole list in one request and maps each row through a reader, so an entry's
 * texts and pictures arrive with the list. What helps against an entry is asked for later:
 * `medicines` sends the entry's `diseaseid`, and `plans` sends its `flag`, `SolutionID` and
 * `propertyId`. The row readers must therefore keep these fields on the entry.
 */
import { fetchResult } from '@/shell/ask'
import type { Operation, ReplyEnvelope } from '@/shell/operation'
import type { KnowledgeDetail } from './detail'
import { entryRow, type Kind, type KnowledgeRow } from './kind'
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
  type OfCrop,
} from './operations'

/** Reads a crop's list out of whatever container it came in. */
const listed =
  <Row>(
    operation: Operation<OfCrop, ReplyEnvelope<Record<string, { crops_List: Row[] }>>>,
    read: (row: Row) => KnowledgeRow,
  ): Kind['list'] =>
  async (cropid) => {
    // The container's name differs from kind to kind, so the first value of the result is taken,
    // whatever its key. Without a result there is no container, and the list is undefined rather
    // than empty.
    const [container] = Object.values((await fetchResult(operation, { cropid })) ?? {})
    return container?.crops_List.map(read)
  }

/**
 * Flattens the pictures into plain paths and passes the other fields on as they are, among them
 * the `diseaseid` that `medicines` needs.
 */
const ailment = ({ img_List, ...entry }: AilmentRow) =>
  entryRow({ ...entry, photopath: img_List.map(({ photopath }) => photopath) }, entry.symptom)

/**
 * A soil row with `varforster` '3' and its own `symptom` shows the symptom here, while the list
 * makes '3个适用药剂' of the number. Rows without `symptom` fall back to `varforster`.
 */
const disorder = ({ flag, solutionId, bid, ...row }: DisorderRow): KnowledgeDetail => ({
  bname: row.aname,
  symptom: row.symptom ?? row.varforster,
  diseaserule: row.vargrowth,
  farmemethod: row.varfeature,
  photopath: [row.photopath],
  flag,
  SolutionID: solutionId,
  propertyId: bid,
})

async function medicines({ diseaseid = '' }: KnowledgeDetail) {
  const found = await fetchResult(loadDiseaseMedicines, { diseaseid })
  // The reply may hold an empty string in the container's place. `?.` does not stop at that, so
  // `||` makes it undefined first.
  const rows = (found?.taVelo_DiseasePhotosInfo || undefined)?.crops_List
  return rows?.map(({ contents, activeIngredient, dosageform, poisonrate, dosage }) => ({
    name: `${contents}${activeIngredient}\u00a0\u00a0${dosageform}(${poisonrate})`,
    dosage,
  }))
}

async function plans({ flag, SolutionID, propertyId }: KnowledgeDetail) {
  // No separator stands between the parts, so their order matters: flag '2', solution '15' and
  // property '7' give '2157'.
  const found = await fetchResult(loadSolutionPlans, { flagInfo: `${flag}${SolutionID}${propertyId}` })
  const rows = (found?.taVelo_FertilizSolution || undefined)?.Mode_List
  return rows?.map(({ Mode, solu_List }) => ({ mode: Mode, details: solu_List.map(({ detail }) => detail) }))
}

const empty = '暂无此作物信息'
const ofAilments = { empty, heading: '最新药剂', medicines }
const ofDisorders = { empty, tabs: ['危害症状', '发病原因', '防止措施'], plans }

/** What the app server knows of a crop, by the number under which it knows each kind. */
export const kindsByType: Record<string, Kind> = {
  0: {
    ...ofAilments,
    title: '病害',
    list: listed(loadCropDiseaseKnowledge, ailment),
    tabs: ['主要特征', '病害原因', '防治方法'],
  },
  1: {
    ...ofAilments,
    title: '虫害',
    list: listed(loadCropPestKnowledge, ailment),
    tabs: ['主要特征', '习性', '防治方法'],
  },
  3: {
    ...ofDisorders,
    title: '土壤修复方案',
    list: listed(loadCropSoilKnowledge, (row) => entryRow(disorder(row), `${row.varforster}个适用药剂`)),
  },
  5: {
    ...ofDisorders,
    title: '生理胁迫方案',
    list: listed(loadCropStressKnowledge, (row) => entryRow(disorder(row), row.disName)),
  },
  6: {
    empty,
    title: '种苗大全',
    list: listed(loadCropVarietyKnowledge, ({ aname, varhabit, vargrowth, varfeature, imaurl }) =>
      entryRow(
        { bname: aname, symptom: varhabit, diseaserule: vargrowth, farmemethod: varfeature, photopath: [imaurl] },
        varfeature,
      ),
    ),
    tabs: ['生长习性', '需要施肥特点', '生物特征'],
  },
  7: {
    empty,
    title: '疑难杂症',
    list: listed(loadCropDifficultCaseKnowledge, ({ bname, keyword, abs, photopath }) =>
      entryRow({ bname, symptom: abs, photopath: [photopath] }, keyword),
    ),
    tabs: ['病状表现'],
  },
  8: {
    ...ofDisorders,
    title: '缺素方案',
    list: listed(loadCropDeficiencyKnowledge, (row) => entryRow(disorder(row), row.disName)),
  },
}
