import { crops as catalogue } from '../../pictures/crops'
import { cropsNamedIn } from '../../../src/features/standards/cropNames'

/** A registration, and by what it is found. */
export interface Entry<Registration> {
  registration: Registration
  /** Its name, maker and number, and what else it may be searched by. */
  texts: string[]
  crops: string[]
}

/** Makes spellings alike, so that 苯甲嘧菌酯 finds 苯甲·嘧菌酯 and ７５％ finds 75%. */
const plain = (text: string) =>
  text
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[\s()·・-]/g, '')

/**
 * What is registered under a text. A text that names only crops finds what is registered for them. Otherwise the whole text counts, and
 * where nothing holds it, each of its parts: 百菌清75%.
 */
export function findRegistered<Registration>(entries: Entry<Registration>[], keyword: string): Registration[] {
  const { crops, rest } = cropsNamedIn(keyword.normalize('NFKC'), Object.keys(catalogue))
  const parts = (rest.match(/[\d.]+|[^\d.\s]+/g) ?? []).map(plain).filter(Boolean)
  const isForCrop = (entry: Entry<Registration>) => !crops.length || entry.crops.some((crop) => crops.includes(crop))
  const whole = crops.slice(0, 1).join('') + parts.join('')
  const texts = new Map(entries.map((entry) => [entry, plain(entry.texts.join('|'))]))

  const readings = [
    (entry: Entry<Registration>) => crops.length > 0 && !parts.length && isForCrop(entry),
    (entry: Entry<Registration>) => [plain(keyword), whole].some((text) => texts.get(entry)!.includes(text)),
    (entry: Entry<Registration>) => isForCrop(entry) && parts.every((part) => texts.get(entry)!.includes(part)),
  ]
  for (const reading of readings) {
    const found = entries.filter(reading)
    if (found.length) return found.map(({ registration }) => registration)
  }
  return []
}
