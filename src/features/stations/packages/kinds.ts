import type { FieldPackageStage, PackageReading } from '../operations'

/** What a package says of a stage, in the order in which it is listed. */
export const packageKinds: { reading: PackageReading; name: string; title?: string }[] = [
  { reading: 'awd', name: '空气温度' },
  { reading: 'asd', name: '空气湿度' },
  { reading: 'lwd', name: '土壤温度' },
  { reading: 'lsd', name: '土壤湿度' },
  { reading: 'sun', name: '光照' },
  { reading: 'phws', name: '风速' },
  { reading: 'phyl', name: '雨量' },
  { reading: 'phqy', name: '气压' },
  { reading: 'co2', name: '二氧化碳浓度', title: '二氧化碳' },
  { reading: 'ph', name: 'PH值' },
  { reading: 'ddv', name: '导电率' },
]

export type PackageKind = (typeof packageKinds)[number]

export const titleOf = ({ name, title = name }: PackageKind) => `${title}提醒`

/** Stands for a limit that isn't set. */
export const notSet = -99

export const kindsOf = (stage: FieldPackageStage) =>
  packageKinds.filter(({ reading }) => Number(stage[`sh_${reading}_max`]) !== notSet)

/** What suits a stage, and from where on a station warns. */
export function limitsOf(stage: FieldPackageStage, { reading, name }: PackageKind) {
  const suitable = { name: `适宜${name}`, max: stage[`sh_${reading}_max`], min: stage[`sh_${reading}_min`] }
  const warning = { name: `告警${name}`, max: stage[`warn_${reading}_max`], min: stage[`warn_${reading}_min`] }
  return reading === 'ph' ? [suitable] : [suitable, warning]
}
