/*
 * Builds the kinds that a crop's menu opens, keyed by mode, from the server behind the menu's
 * operations. `ailments` and `disorders` each make several kinds that differ in their words and in
 * the number sent along; the others are written out in the table. A list maps replies to rows, and
 * the entry in a row keeps the ids with which `medicines` or `plansFor` later asks for remedies.
 * Prices and standards have no such entry, but put a value at the row's side.
 */
import { fetchResult } from '@/shell/ask'
import type { KnowledgeDetail } from '../detail'
import { entryRow, type Kind, type Plan } from '../kind'
import {
  listCropAilments,
  listCropDisorders,
  listCropPrices,
  listCropStandards,
  listCropVarieties,
  listDifficultCases,
  listDiseaseSolutions,
  listFertilizerSolutions,
  type DisorderFlag,
} from './operations'

/**
 * `named('价格')` gives the title '价格查询' and, for an empty list, '暂无此作物相关价格信息'.
 */
const named = (what: string) => ({ title: `${what}查询`, empty: `暂无此作物相关${what}信息` })

/**
 * `habit` labels the middle tab, over the text from `diseaserule`: causes for a disease, habits
 * for a pest.
 */
const ailments = (what: string, typeId: 1 | 3, habit: string): Kind => ({
  ...named(what),
  // The row's `id` is kept as `diseaseid`, since `medicines` gets just the entry and the crop to
  // ask with.
  list: async (productId) =>
    (await fetchResult(listCropAilments, { typeId, productId }))?.map(
      ({ id, name, imgs, diseaseorigin, diseaserule, farmemethod }) =>
        entryRow(
          { bname: name, symptom: diseaseorigin, diseaserule, farmemethod, photopath: imgs, diseaseid: id },
          diseaseorigin,
        ),
    ),
  tabs: ['主要特征', habit, '防治方法'],
  heading: `${what}防治药物`,
  // The label's parts are run together without spaces: '250克/升', '嘧菌酯', '悬浮剂' and '低毒' become
  // '250克/升嘧菌酯悬浮剂(低毒)'.
  medicines: async ({ diseaseid = '' }, productId) =>
    (await fetchResult(listDiseaseSolutions, { productId, diseaseId: diseaseid }))?.map(
      ({ contents, controlagent, medication, poisonrate, dosage }) => ({
        name: `${contents}${controlagent}${medication}(${poisonrate})`,
        dosage,
      }),
    ),
})

/**
 * The entry does not carry `flag`, so the kind holds on to it and sends the same number for the
 * list and for the plans.
 */
const disorders = (what: string, flag: DisorderFlag): Kind => ({
  ...named(what),
  list: async (productId) =>
    (await fetchResult(listCropDisorders, { flag, productId }))?.map(
      ({ id, solutionid, name, path, disName, point, detail }) =>
        entryRow(
          {
            bname: name,
            symptom: point,
            diseaserule: detail,
            photopath: [path],
            SolutionID: solutionid,
            propertyId: id,
          },
          disName,
        ),
    ),
  tabs: ['防治要点', '防治方法'],
  heading: '施肥方案',
  plans: (entry) => plansFor(entry, flag),
})

/**
 * Gathers flat rows by `mode`. A Map keeps the order in which modes first appear, so (A, x), (B,
 * y), (A, z) become A with x and z, then B with y. Without a result it gives an empty array, where
 * `medicines` gives undefined.
 */
async function plansFor({ SolutionID = '', propertyId = '' }: KnowledgeDetail, flag: DisorderFlag): Promise<Plan[]> {
  const found = await fetchResult(listFertilizerSolutions, { solutionId: SolutionID, fertilizId: propertyId, flag })
  const plans = new Map<string, string[]>()
  for (const { mode, detail } of found ?? []) plans.set(mode, [...(plans.get(mode) ?? []), detail])
  return [...plans].map(([mode, details]) => ({ mode, details }))
}

/** What a crop's menu leads to. */
export const kindsByMode: Record<string, Kind> = {
  price: {
    ...named('价格'),
    list: async (productId) =>
      (await fetchResult(listCropPrices, { productId }))?.map(({ market, type2Name, price, time_string }) => ({
        name: market,
        note: `${type2Name} ${time_string}`,
        value: `${price}元/kg`,
      })),
  },
  standard: {
    ...named('标准'),
    // The row carries the standard's id instead of an entry. An `allDay` of 150 shows as '150天'.
    list: async (productId) =>
      (await fetchResult(listCropStandards, { envirTypeId: '', typeId: '', productId }))?.map(
        ({ id, name, envirType, allDay }) => ({ name: envirType, note: name, value: `${allDay}天`, standard: id }),
      ),
  },
  crop: {
    ...named('种苗'),
    list: async (productId) =>
      (await fetchResult(listCropVarieties, { productId }))?.map(({ name, imgs, varhabit, vargrowth, varfeature }) =>
        entryRow(
          { bname: name, symptom: varhabit, diseaserule: vargrowth, farmemethod: varfeature, photopath: imgs },
          varfeature,
        ),
      ),
    tabs: ['生长习性', '施肥特点', '生物特征'],
  },
  disease: ailments('病害', 1, '病害原因'),
  pest: ailments('虫害', 3, '习性'),
  fertiliz: disorders('土壤修复', 1),
  duress: disorders('生理胁迫', 2),
  lack: disorders('缺素', 3),
  difficult: {
    ...named('疑难杂症'),
    list: async (productId) =>
      (await fetchResult(listDifficultCases, { diseaseId: '', productId }))?.map(({ name, path, abs }) =>
        entryRow({ bname: name, symptom: abs, photopath: [path] }, abs),
      ),
    tabs: ['主要特征'],
  },
}
