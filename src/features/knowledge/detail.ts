import { defineHandOver } from '@/runtime/pages/handOver'

/** An entry of a crop's knowledge, as the page that opens it hands it over. */
interface KnowledgeDetail {
  bname?: string
  /** The texts of the first, second and third tab. */
  symptom?: string
  diseaserule?: string
  farmemethod?: string
  /** Names on the knowledge picture host. */
  photopath?: string[]
  /** Says which medicines help against a disease or a pest. */
  diseaseid?: number | string
  /** Together they say which plans help against trouble with soil, stress or food. */
  flag?: number | string
  SolutionID?: number | string
  propertyId?: number | string
}

export const knowledgeEntry = defineHandOver<KnowledgeDetail>('detail', { isPublic: true })

interface Kind {
  /** What its texts are called. */
  tabs: string[]
  /** What the servers know to do about it. */
  help?: 'medicines' | 'plans'
}

export const disease: Kind = { tabs: ['主要特征', '病害原因', '防治方法'], help: 'medicines' }
const disorder: Kind = { tabs: ['危害症状', '发病原因', '防止措施'], help: 'plans' }

/** By the number under which the app and its servers know each kind of knowledge. */
export const kinds: Record<string, Kind> = {
  0: disease,
  // Pests
  1: { tabs: ['主要特征', '习性', '防治方法'], help: 'medicines' },
  // Soil, stress and deficiencies
  3: disorder,
  5: disorder,
  8: disorder,
  // Varieties
  6: { tabs: ['生长习性', '需要施肥特点', '生物特征'] },
  // Difficult cases
  7: { tabs: ['病状表现'] },
}
