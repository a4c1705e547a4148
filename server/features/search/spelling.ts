import { pinyin } from 'pinyin-pro'

/** Sounds that many speakers don't tell apart count as one: 双 and 霜, but also 参 and 森. */
const soundsOf = (text: string) =>
  pinyin(text, { toneType: 'none', type: 'array' }).map((sound) =>
    sound.replace(/^([zcs])h/, '$1').replace(/(?<=[ie])ng$/, 'n'),
  )

let indexed: { of: Set<string>; bySound: Map<string, string[]> } | undefined

function index(names: Set<string>) {
  if (indexed?.of === names) return indexed.bySound
  const bySound = new Map<string, string[]>()
  for (const name of names) {
    // With two characters, too much sounds alike.
    if (name.length < 3) continue
    const sound = soundsOf(name).join(' ')
    bySound.set(sound, [...(bySound.get(sound) ?? []), name])
  }
  indexed = { of: names, bySound }
  return bySound
}

const differing = (one: string, other: string) =>
  [...one].filter((character, place) => character !== other[place]).length

/**
 * Corrects names in which one character was mistaken for another of the same sound: 比虫啉 is 吡虫啉. Where a second name
 * of that length is as near, it stays as it is: one pesticide must not become another.
 */
export function correctNames(text: string, names: Set<string>): string {
  const bySound = index(names)
  const sounds = soundsOf(text)
  if (sounds.length !== text.length) return text
  for (let length = 8; length > 2; length--) {
    for (let start = 0; start + length <= text.length; start++) {
      const said = text.slice(start, start + length)
      const alike = bySound.get(sounds.slice(start, start + length).join(' ')) ?? []
      const name = alike.find((name) => differing(said, name) === 1)
      if (!name) continue
      const isOnlyOne = [...names].every(
        (other) => other === name || other.length !== length || differing(said, other) > 1,
      )
      if (isOnlyOne) return text.replace(said, name)
    }
  }
  return text
}
