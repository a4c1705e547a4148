import type { GreenhouseReading } from './operations'
import { actuatorOf, actuators, watering } from './relays'

/**
 * What a rule can compare, by the names that its text uses, in the order in which its text lists them. A threshold is
 * chosen in steps up to the highest value that a greenhouse reaches. A new condition begins as what growers mostly want:
 * to open up when it is hot, humid or bright, and to water when the soil is dry.
 */
export const measures = [
  {
    key: 'wd',
    name: '温度',
    unit: '°C',
    reading: 'awd',
    highest: 60,
    step: 1,
    usual: { isAbove: true, threshold: 28 },
  },
  {
    key: 'sd',
    name: '湿度',
    unit: 'RH%',
    reading: 'asd',
    highest: 100,
    step: 1,
    usual: { isAbove: true, threshold: 80 },
  },
  {
    key: 'eyht',
    name: '二氧化碳',
    unit: 'ppm',
    reading: 'co2',
    highest: 2000,
    step: 50,
    usual: { isAbove: true, threshold: 1000 },
  },
  {
    key: 'trsd',
    name: '土壤湿度',
    unit: '%',
    reading: 'lsd',
    highest: 100,
    step: 1,
    usual: { isAbove: false, threshold: 30 },
  },
  {
    key: 'gz',
    name: '光照',
    unit: 'lux',
    reading: 'sun',
    highest: 100_000,
    step: 1000,
    usual: { isAbove: true, threshold: 30_000 },
  },
] as const satisfies { reading: keyof GreenhouseReading; [other: string]: unknown }[]

type MeasureKey = (typeof measures)[number]['key']

export interface Condition {
  key: MeasureKey
  isAbove: boolean
  threshold: number
}

/** One thing that a rule can do with an actuator; its number is its place among the actuator's options. */
interface Option {
  name: string
  relay: string
  /** For watering only; 0 stops it. */
  minutes?: number
}

/** What rules can do, by actuator index. */
export const ruleOptions: Option[][] = actuators.map(({ relays: [opening = '', closing = ''] }, actuator) =>
  actuator === watering
    ? [
        { name: '半小时', relay: opening, minutes: 30 },
        { name: '1小时', relay: opening, minutes: 60 },
        { name: '2小时', relay: opening, minutes: 120 },
        { name: '停止', relay: opening, minutes: 0 },
      ]
    : [
        { name: '全开', relay: opening },
        { name: '全关', relay: closing },
      ],
)

export interface Rule {
  conditions: Condition[]
  actuator: number
  option: number
}

/** Writes a rule as its text, such as "wd>30&&sd<60$03-0". */
export function writeRule({ conditions, actuator, option }: Rule, needsAll: boolean): string {
  const inOrder = measures.flatMap(({ key }) => conditions.filter((condition) => condition.key === key))
  const texts = inOrder.map(({ key, isAbove, threshold }) => `${key}${isAbove ? '>' : '<'}${threshold}`)
  return `${texts.join(needsAll ? '&&' : '||')}$${ruleOptions[actuator]![option]!.relay}-${option}`
}

/** Parses a rule's text. Conditions on unknown measures are skipped; without an action the result is undefined. */
export function readRule(text: string): Rule | undefined {
  const [conditions = '', action = ''] = text.split('$')
  const [relay = '', number = ''] = action.split('-')
  const actuator = actuatorOf(relay)
  const option = Number(number)
  if (actuator === undefined || !number || !ruleOptions[actuator]![option]) return
  const pieces = conditions.split(conditions.includes('&&') ? '&&' : '||')
  return { conditions: pieces.flatMap(readCondition), actuator, option }
}

function readCondition(piece: string): Condition[] {
  const isAbove = piece.includes('>')
  const [name, threshold = ''] = piece.split(isAbove ? '>' : '<')
  const measure = measures.find(({ key }) => key === name)
  return measure && /^\d+$/.test(threshold) ? [{ key: measure.key, isAbove, threshold: Number(threshold) }] : []
}

export const ruleName = ({ actuator, option }: Rule) => actuators[actuator]!.name + ruleOptions[actuator]![option]!.name

const measureOf = ({ key }: Condition) => measures.find((measure) => measure.key === key)!

export function conditionText(condition: Condition): string {
  const { name, unit } = measureOf(condition)
  return `${name} ${thresholdText(condition)} ${unit}`
}

export const thresholdText = ({ isAbove, threshold }: Condition) => `${isAbove ? '>' : '<'} ${threshold}`

/**
 * Why a threshold at the end of its scale makes no useful condition: with "< 0 %" a rule never acts, and with "> 0 %" it
 * acts at once and always. "> 0 lux" is fine, since it means by day.
 */
export function faultOf(condition: Condition): string | undefined {
  const { isAbove, threshold, key } = condition
  const isLowest = threshold <= 0
  if (!isLowest && threshold < measureOf(condition).highest) return
  if (isLowest && isAbove && key === 'gz') return
  const effect = isLowest === isAbove ? '一直成立，规则会自己不停地执行' : '不会出现，规则不会执行'
  return `“${conditionText(condition)}”${effect}，请换一个数值`
}

/** Whether a rule's conditions are true of a reading. A rule without conditions is never true. */
export function isMet(
  { conditions }: Rule,
  needsAll: boolean,
  reading: Record<(typeof measures)[number]['reading'], number>,
) {
  const holds = (condition: Condition) => {
    const value = reading[measureOf(condition).reading]
    return condition.isAbove ? value > condition.threshold : value < condition.threshold
  }
  return conditions.length > 0 && (needsAll ? conditions.every(holds) : conditions.some(holds))
}
