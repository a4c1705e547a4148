/** What stations measure, by the names under which readings travel. */
export const readingKinds = {
  awd: { name: '空气温度', unit: '℃' },
  asd: { name: '空气湿度', unit: '%' },
  phwd: { name: '风向', unit: '' },
  phws: { name: '风速', unit: 'm/s' },
  phyl: { name: '雨量', unit: 'mm/min' },
  phqy: { name: '气压', unit: 'hpa' },
}

export type Reading = keyof typeof readingKinds

/** From which value on a reading deserves which word. */
const verdicts: Partial<Record<Reading, [from: number, word: string][]>> = {
  awd: [
    [-Infinity, '偏低'],
    [10, '适宜'],
    [30, '偏高'],
  ],
  asd: [
    [-Infinity, '干燥'],
    [40, '适宜'],
    [80, '潮湿'],
  ],
  phws: [
    [-Infinity, '正常'],
    [5.5, '偏大'],
  ],
  phyl: [
    [-Infinity, '偏少'],
    [0.1, '正常'],
    [0.5, '偏多'],
  ],
  phqy: [
    [-Infinity, '偏低'],
    [990, '正常'],
    [1040, '偏高'],
  ],
}

/** What a reading means for a plot, such as "适宜"; nothing where it is missing. */
export function verdictOn(reading: Reading, value: unknown): string {
  if (value === undefined || value === null || value === '' || Number.isNaN(Number(value))) return ''
  return verdicts[reading]?.findLast(([from]) => Number(value) >= from)?.[1] ?? ''
}

/** The same below its name, such as "温度：适宜". */
export const labelOf = (name: string, reading: Reading, value: unknown) =>
  [name, verdictOn(reading, value)].filter(Boolean).join('：')

/** Stations tell sixteen directions apart, people eight. */
export function windFrom(code: unknown): string {
  const direction = Number.parseInt(String(code), 10)
  const names = ['东北风', '东风', '东南风', '南风', '西南风', '西风', '西北风']
  if (!(direction >= 0 && direction <= 14)) return '北风'
  // A main direction has one code, each in between three.
  return names[Math.floor(direction / 4) * 2 + (direction % 4 === 3 ? 1 : 0)]!
}
