import type { Looks } from '../../pictures/ailments'
import type { Crop } from '../../pictures/crops'
import type { Medicine } from './medicines'

/** What is known of one crop. An entry's name says nothing of the crop, and is there once in its list. */
export interface CropKnowledge {
  diseases: Ailment[]
  pests: Ailment[]
  soil?: Disorder[]
  stress?: Disorder[]
  deficiencies?: Disorder[]
  varieties?: Variety[]
  cases?: DifficultCase[]
}

/** Several crops that people look for together. */
export type Documents = Partial<Record<Crop, CropKnowledge>>

/** A disease or a pest. */
export interface Ailment {
  name: string
  /** What strikes the eye, in a few words. */
  brief: string
  /** The pathogen, or the pest's place among the animals. */
  etiology: string
  symptom: string
  /** When and why it breaks out. */
  cause: string
  /** What helps besides medicines. */
  control: string
  /** Those that are registered for this crop, each with its dosage. None stays empty where none is. */
  medicines: Partial<Record<Medicine, string>>
  looks: Looks
}

/** Something that soil, weather or food has done. */
export interface Disorder {
  name: string
  /** The remedy, in a few words. */
  brief: string
  symptom: string
  cause: string
  control: string
  /** What to apply, by the kind of remedy. */
  plans: Record<string, string[]>
  looks: Looks
}

export interface Variety {
  name: string
  habit: string
  feeding: string
  features: string
}

export interface DifficultCase {
  name: string
  keyword: string
  description: string
  looks: Looks
}
