import { loadPictures } from '../features'
import { cropPictures } from './crops'
import type { Drawing } from './drawings'
import { sharedPictures } from './shared'

/** The one table that says which picture name shows what; every feature adds its own rows. */
export async function loadTable(): Promise<Map<string, Drawing>> {
  const table = new Map<string, Drawing>()
  for (const pictures of [sharedPictures, cropPictures, ...(await loadPictures())]) {
    for (const [name, draw] of Object.entries(pictures)) {
      if (table.has(name)) throw new Error(`Two pictures are named ${name}`)
      table.set(name, draw)
    }
  }
  return table
}
