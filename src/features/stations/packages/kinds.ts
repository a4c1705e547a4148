import type { FieldPackageStage, PackageReading } from '../operations'

/** What a package says of a stage, in the order in which it is listed. */
export const packageKinds: { reading: PackageReading; name: string; title?: string; unit: string }[] = [
  { reading: 'awd', name: '空气温度', unit: '℃' },
  { reading: 'asd', name: '空气湿度', unit: '%' },
  { reading: 'lwd', name: '土壤温度', unit: '℃' },
  { reading: 'lsd', name: '土壤湿度', unit: '%' },
  { reading: 'sun', name: '光照', unit: 'lux' },
  { reading: 'phws', name: '风速', unit: 'm/s' },
  { reading: 'phyl', name: '雨量', unit: 'mm/min' },
  { reading: 'phqy', name: '气压', unit: 'hpa' },
  { reading: 'co2', name: '二氧化碳浓度', title: '二氧化碳', unit: 'ppm' },
  { reading: 'ph', name: 'PH值', unit: '' },
  { reading: 'ddv', name: '导电率', unit: 'mS/cm' },
]

export type PackageKind = (typeof packageKinds)[number]

export const titleOf = ({ name, title = name }: PackageKind) => `${title}提醒`

/** Stands for a limit that isn't set. */
export const notSet = -99

export const kindsOf = (stage: FieldPackageStage) =>
  packageKinds.filter(({ reading }) => Number(stage[`sh_${reading}_max`]) !== notSet)

/** What suits a stage, and from where on a station warns. */
export function limitsOf(stage: FieldPackageStage, { reading, name, unit }: PackageKind) {
  const withUnit = (limit: number | string) => (Number(limit) === notSet ? limit : `${limit}${unit}`)
  const between = (name: string, kind: 'sh' | 'warn') => ({
    name,
    max: withUnit(stage[`${kind}_${reading}_max`]),
    min: withUnit(stage[`${kind}_${reading}_min`]),
  })
  const suitable = between(`适宜${name}`, 'sh')
  const warning = between(`告警${name}`, 'warn')
  return reading === 'ph' ? [suitable] : [suitable, warning]
}
