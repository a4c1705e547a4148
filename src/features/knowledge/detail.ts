import { defineHandOver } from '@/runtime/pages/handOver'

/** An entry of a crop's knowledge, as the page that opens it hands it over. */
export interface KnowledgeDetail {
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
