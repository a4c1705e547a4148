import type { SearchResults } from '../../../src/features/search/operations'
import type { Search, SearchQuery } from '../../search'
import { ailments, type KnownAilment } from './ailments'
import { aboutPesticide, bannedOnes } from './pesticides'
import { rankBySymptoms, signsIn } from './symptoms'

type Row = SearchResults['insectpestsresult'][number]

/** What is known of diseases, pests, disorders and pesticides, in the results of a search. */
export const findAilments = ({ query, most, after }: Search): Row[] => rowsFor(query).slice(after, after + most)

/** What a user has to know who reads them. */
export function noteOn(query: SearchQuery): string | undefined {
  const { crops, unknownCrops, ailments: named, medicines, unknownMedicines } = query
  const crop = crops.join('、')
  if (unknownMedicines.length) {
    return `没查到“${unknownMedicines.join('、')}”这种药。照着包装上的有效成分，一个字一个字对一遍再搜，别拿名字差不多的药代替。`
  }
  if (!crops.length && unknownCrops.length) {
    return `资料里还没有${unknownCrops.join('、')}的病虫害。别的庄稼的药和用量，别搬来用，可以拍照问专家。`
  }
  const { isSure, found } = ailmentsFor(query)
  if (crops.length && named.length && !isSure) {
    return `资料里还没有${crop}的“${named.join('、')}”，下面是${crop}常见的病虫，对照着看。别的庄稼的药和用量，别搬来用。`
  }
  if (named.length && !found.length) {
    return `资料里还没有“${named.join('、')}”。别的病虫的药，别搬来用，可以拍照问专家。`
  }
  if (crops.length && medicines.length && !found.length) {
    return `资料里没有${medicines.join('、')}在${crop}上的用法。标签上没写${crop}的，就别用。`
  }
  if (!isSure && found.length) return '光听说的还定不准，对照下面的症状看看。拿不准就拍照识别，或问专家。'
  return undefined
}

function rowsFor(query: SearchQuery): Row[] {
  const { crops, ailments: named, medicines } = query
  const { isSure, found } = ailmentsFor(query)
  const rows = found.map((ailment) => ({
    plant_name: ailment.crop,
    name: ailment.name,
    symptom: described(ailment, medicines, isSure),
    kind: ailment.kind,
  }))
  const isTreated = found.some((ailment) => isTreatedWith(ailment, medicines))
  if (named.length && isTreated) return rows
  // Whether a medicine suits at all comes before what else helps.
  const pesticides = medicines.map(pesticideRow)
  return crops.length && isTreated ? [...rows, ...pesticides] : [...pesticides, ...rows]
}

interface Found {
  found: KnownAilment[]
  /** Without it they are only to be compared, and no dose stands with them. */
  isSure: boolean
}

/** Only what the crop has that was named: another's medicines and doses may harm it. */
function ailmentsFor(query: SearchQuery): Found {
  const { crops, advised, unknownCrops, ailments: named, medicines, unknownMedicines, topic, rest } = query
  if ((!crops.length && unknownCrops.length) || unknownMedicines.length) return { found: [], isSure: true }
  const asked = crops.length ? crops : advised
  const among = asked.length ? ailments.filter(({ crop }) => asked.includes(crop)) : ailments

  if (named.length) {
    const exact = among.filter(({ names }) => named.some((name) => names.includes(name)))
    const fitting = exact.length ? exact : among.filter(({ name }) => named.some((said) => name.includes(said)))
    if (!fitting.length) return { found: crops.length ? alike(among, named.join()) : [], isSure: false }
    // One name may stand for several, such as 土蚕 for two pests: what else was seen tells which is meant.
    const isSeen = signsIn(rest).length > 0 && !fitting.some(({ names }) => named.includes(names[0]!))
    const found = isSeen
      ? rankBySymptoms(rest, fitting).map(({ ailment }) => ailment)
      : crops.length
        ? fitting
        : bestKnownFirst(fitting, named)
    const treated = found.filter((ailment) => isTreatedWith(ailment, medicines))
    return { found: treated.length ? treated : found, isSure: true }
  }
  if (medicines.length) {
    return { found: among.filter((ailment) => isTreatedWith(ailment, medicines)), isSure: true }
  }
  if (!signsIn(rest).length) {
    return { found: crops.length ? (rest.includes('虫') ? alike(among, '虫') : among) : [], isSure: topic !== 5 }
  }
  const ranked = rankBySymptoms(rest, among)
  const [first, second] = ranked
  const isSure = crops.length > 0 && first!.isWhole && first!.fit > 1.5 * (second?.fit ?? 0)
  const likely = ranked.filter(({ fit }) => fit > 0 && fit >= first!.fit / 2).slice(0, isSure ? 1 : 8)
  return { found: likely.map(({ ailment }) => ailment), isSure }
}

/** Pests first where a pest was named, diseases where it was a disease. */
function alike(among: KnownAilment[], named: string) {
  const isAboutPest = /[虫蚜螨蛆蛾虱蚧蝇蛛螟蝉蝽蚊蜂甲]|天牛|蓟马|蛴螬|蝼蛄|蜗牛/.test(named)
  return among.toSorted((one, other) => Number(isPest(other) === isAboutPest) - Number(isPest(one) === isAboutPest))
}

const isPest = ({ kind }: KnownAilment) => kind === 'pest'

const isTreatedWith = ({ medicines }: KnownAilment, ingredients: string[]) =>
  ingredients.some((named) => medicines.some(({ ingredient }) => ingredient.includes(named)))

/** 玉米螟 lives on ginger as well, but who names it grows maize. */
function bestKnownFirst(found: KnownAilment[], named: string[]) {
  const nearness = ({ crop, names, medicines }: KnownAilment) =>
    2 * Number(named.some((said) => said.includes(crop))) +
    Number(named.includes(names[0]!)) +
    Number(medicines.length > 0) / 2
  return found.toSorted((one, other) => nearness(other) - nearness(one))
}

/** What a pesticide is for, and on which crops the library uses it. */
function pesticideRow(ingredient: string): Row {
  const uses = ailments
    .filter((ailment) => isTreatedWith(ailment, [ingredient]))
    .map(({ crop, name }) => (name.startsWith(crop) ? name : crop + name))
  return {
    plant_name: '农药',
    name: ingredient,
    symptom: [
      aboutPesticide(ingredient),
      uses.length && `资料里用在：${uses.slice(0, 12).join('、')}${uses.length > 12 ? '等' : ''}。`,
      ingredient !== bannedOnes &&
        '兑多少水、一亩用多少、几天后才能摘，各种作物不一样，看标签上您那种作物的一行。标签上没写的作物别用。',
    ]
      .filter(Boolean)
      .join('\n'),
    kind: 'medicine',
  }
}

/** Symptoms, medicines and other measures. A medicine that the question names comes first. */
function described({ crop, name, signs, control, medicines }: KnownAilment, asked: string[], isSure: boolean) {
  const isAsked = ({ ingredient }: (typeof medicines)[number]) => asked.some((name) => ingredient.includes(name))
  const inOrder = medicines.toSorted((one, other) => Number(isAsked(other)) - Number(isAsked(one)))
  const uses = `用药：${inOrder.map(({ use }) => use.replace(/。$/, '')).join('；\n')}。`
  return [
    signs,
    inOrder.length && (isSure ? uses : `症状对得上，再搜“${crop}${name}”看用什么药。`),
    control && `防治办法：${isSure ? control : control.split('\n')[0]}`,
  ]
    .filter(Boolean)
    .join('\n')
}
