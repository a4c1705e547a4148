import { defineHandOver } from '@/runtime/pages/handOver'

/** An entry of a crop's knowledge, as the page that opens it hands it over. */
export interface KnowledgeDetail {
  bname?: string
  /** The texts of the first, second and third tab. */
  symptom?: string
  diseaserule?: string
  farmemethod?: string
  /** Names on the knowledge picture host: one, or a list of names or records. */
  photopath?: string | (string | { photopath: string })[]
  /** Says which medicines help against a disease or a pest. */
  diseaseid?: number | string
  /** Together they say which plans help against trouble with soil, stress or food. */
  flag?: number | string
  SolutionID?: number | string
  propertyId?: number | string
}

export const knowledgeEntry = defineHandOver<KnowledgeDetail>('detail')

export const pictureNames = ({ photopath = [] }: KnowledgeDetail) =>
  [photopath].flat().map((picture) => (typeof picture === 'string' ? picture : picture.photopath))

type TextField = 'symptom' | 'diseaserule' | 'farmemethod'

export interface TextTab {
  title: string
  tagid: number
  field: TextField
}

const fields: TextField[] = ['symptom', 'diseaserule', 'farmemethod']
const tabs = (...titles: string[]): TextTab[] =>
  titles.map((title, place) => ({ title, tagid: place + 1, field: fields[place]! }))

export interface Kind {
  tabs: TextTab[]
  /** What the servers know to do about it. */
  help?: 'medicines' | 'plans'
}

const disease: Kind = { tabs: tabs('主要特征', '病害原因', '防治方法'), help: 'medicines' }
const pest: Kind = { tabs: tabs('主要特征', '习性', '防治方法'), help: 'medicines' }
const disorder: Kind = { tabs: tabs('危害症状', '发病原因', '防止措施'), help: 'plans' }

/** By the number under which the app and its servers know each kind of knowledge. */
const kinds: Record<string, Kind> = {
  0: disease,
  1: pest,
  // Soil, stress and deficiencies
  3: disorder,
  5: disorder,
  8: disorder,
  // Varieties
  6: { tabs: tabs('生长习性', '需要施肥特点', '生物特征') },
  // Difficult cases
  7: { tabs: tabs('病状表现') },
}

export const kindOf = (index = ''): Kind | undefined => kinds[index]
export const unknownKind: Kind = { tabs: disease.tabs }
