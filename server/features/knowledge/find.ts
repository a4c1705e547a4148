import type { SearchResults } from '../../../src/features/search/operations'
import type { Search, SearchQuery } from '../../search'
import { upperClassOf } from '../standards/catalogue'
import { ailments, type KnownAilment } from './ailments'
import { rankBySymptoms, tellsSymptoms } from './symptoms'

/** What is known of diseases, pests and disorders, in the results of a search. */
export function findAilments({ query, most, after }: Search): SearchResults['insectpestsresult'] {
  return ailmentsFor(query)
    .slice(after, after + most)
    .map((ailment) => ({
      plant_name: ailment.crop,
      name: ailment.name,
      symptom: described(ailment, query.medicines),
      kind: ailment.kind,
    }))
}

/** What was named comes first. Where a crop isn't known to have it, that of other crops tells more than anything else. */
function ailmentsFor(query: SearchQuery): KnownAilment[] {
  const { crops, ailments: named, medicines, rest } = query
  const ofCrops = ailments.filter(({ crop }) => crops.includes(crop))

  if (named.length) {
    const fitting = (among: KnownAilment[]) => {
      const exact = among.filter(({ names }) => named.some((name) => names.includes(name)))
      return exact.length ? exact : among.filter((one) => named.some((name) => one.name.includes(name)))
    }
    const found = fitting(ofCrops)
    const all = found.length ? found : nearestFirst(fitting(ailments), query)
    const treated = all.filter((ailment) => isTreatedWith(ailment, medicines))
    return treated.length ? treated : all
  }

  const among = crops.length ? ofCrops : ailments
  if (medicines.length) {
    const treated = among.filter((ailment) => isTreatedWith(ailment, medicines))
    return treated.length ? treated : ailments.filter((ailment) => isTreatedWith(ailment, medicines))
  }
  if (tellsSymptoms(rest, among)) {
    const pests = /[虫咬蛀]/.test(rest) ? among.filter(isPest) : []
    const ranked = rankBySymptoms(rest, pests.length ? pests : among)
    return ranked.filter(({ fit }) => fit >= ranked[0]!.fit / 2).map(({ ailment }) => ailment)
  }
  return rest.includes('虫') ? ofCrops.toSorted((one, other) => Number(isPest(other)) - Number(isPest(one))) : ofCrops
}

const isPest = ({ kind }: KnownAilment) => kind === 'pest'

const isTreatedWith = ({ medicines }: KnownAilment, ingredients: string[]) =>
  ingredients.some((named) => medicines.some(({ ingredient }) => ingredient.includes(named)))

/** 玉米螟 lives on ginger as well, but who names it grows maize. Otherwise what is known of similar crops helps most. */
function nearestFirst(found: KnownAilment[], { crops, ailments: named }: SearchQuery) {
  const classes = crops.map(upperClassOf)
  const nearness = ({ crop, name }: KnownAilment) =>
    4 * Number(named.some((said) => said.includes(crop))) +
    2 * Number(named.includes(name)) +
    Number(classes.includes(upperClassOf(crop)))
  return found.toSorted((one, other) => nearness(other) - nearness(one))
}

/** Symptoms, medicines and other measures. A medicine that the question names comes first. */
function described({ signs, control, medicines }: KnownAilment, asked: string[]) {
  const isAsked = ({ ingredient }: (typeof medicines)[number]) => asked.some((name) => ingredient.includes(name))
  const inOrder = medicines.toSorted((one, other) => Number(isAsked(other)) - Number(isAsked(one)))
  return [
    signs,
    inOrder.length && `用药：${inOrder.map(({ use }) => use.replace(/。$/, '')).join('；\n')}。`,
    control && `防治办法：${control}`,
  ]
    .filter(Boolean)
    .join('\n')
}
