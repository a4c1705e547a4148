import { openOperation } from '@/shell/operation'

/** A disease or a pest with all that is known of it. */
export interface SymptomEntry {
  /** Of its picture, among those of the catalogue. */
  thumb: string
  /** Its crop's name, and its own. */
  name: string
  pname: string
  /** What strikes the eye, in a few words. */
  type: string
  symptom: string
  etiology: string
  /** When and why it breaks out. */
  occurrence: string
  farming: string
  /** The medicines with their dosages, one to a line. */
  chemistry: string
}

export const searchSymptomsByCrop = openOperation<{ name: string }, { qvmodalproductNameInfo: SymptomEntry[] | '' }>({
  server: 'app',
  path: '/service/api',
  key: 20603,
})
