import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { loadDiseaseLibrary, type KnownDisease } from './operations'

/** A crop's diseases are cached on the phone: there may be no network in the field. */
const keyOf = (crop: string) => `${crop}resultData`

/** Asks for the newest diseases of a crop; where none come, those on the phone stay. */
export async function refreshLibrary(crop: string): Promise<KnownDisease[]> {
  const library = await fetchResult(loadDiseaseLibrary, { name: crop === '梨' ? '梨树' : crop })
  if (library?.length) storage.set(keyOf(crop), library)
  return library ?? []
}

/** The diseases of a crop, from the phone if they are there. */
export async function libraryOf(crop: string): Promise<KnownDisease[]> {
  const stored: unknown = storage.get(keyOf(crop))
  return Array.isArray(stored) && stored.length ? (stored as KnownDisease[]) : refreshLibrary(crop)
}
