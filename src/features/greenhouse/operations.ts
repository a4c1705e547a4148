import { personalOperation } from '@/shell/operation'

const greenhouses = { server: 'iot', path: '/iotIndex/api', user: 'userId', untimed: true } as const
const rules = { server: 'iot', path: '/control/api', untimed: true } as const

export interface GreenhouseRecord {
  id: number
  gh_name: string
  /** Its picture's name in the cloud picture store. */
  gh_img: string
  /** 1 while its automation rules may act. */
  gh_is_auto: 0 | 1
}

/** What a greenhouse's controller reported last. */
export interface GreenhouseReading {
  /** The controller's device id, which relay commands, running orders and run times name. */
  did: string
  datetime: string
  /** -1 when the controller has lost contact. */
  data_online: 1 | -1
  /** 1 when the readings are sound; -1, -2 and -3 are faults, -2 the mildest. */
  data_state: 1 | -1 | -2 | -3
  /** Air temperature in ℃, air humidity in %RH. */
  awd: number
  asd: number
  /** Soil temperature in ℃, soil humidity in %. */
  lwd: number
  lsd: number
  /** Light in lux. */
  sun: number
  /** Carbon dioxide in ppm. */
  co2: number
}

export const getGreenhouse = personalOperation<
  { dpId: string | number },
  {
    dpList: GreenhouseRecord
    /** The names of the fertigation machines that are bound to it. */
    machines?: string[]
  }
>({
  ...greenhouses,
  key: 1005,
})

/** The latest reading stands alone in the list; without a controller the list is empty. */
export const getGreenhouseReadings = personalOperation<{ dpId: string | number }, GreenhouseReading[]>({
  ...greenhouses,
  key: 1004,
})

/** One relay run that the server still times. */
export interface RunningOrder {
  relay: string
  end_time: string
}

/** The last run of an actuator, whether it still goes on or not. */
export interface LastRun extends RunningOrder {
  start_time: string
}

export const listRunningRelayOrders = personalOperation<
  { did: string },
  { mapList: RunningOrder[]; lastRuns?: LastRun[] }
>({
  ...greenhouses,
  key: 1010,
  user: undefined,
  patience: 15_000,
})

export interface RelayCommand {
  ghId: string | number
  deviceId: string
  /** 1 starts the relay, 2 stops it. */
  status: 1 | 2
  /** How long it runs, in whole seconds. */
  time: number
  /** The relay's code. */
  zhiling: string
  /** Describes the command for the server's record. */
  order: string
  /** When a started run ends, as the phone reckons it; the server goes by its own clock. */
  endTime: string
  /**
   * When it was sent, by the server's clock. A start isn't carried out once the phone has given up waiting for an answer, or
   * after a stop that was sent later.
   */
  t?: number
  /** 1 where the command only prolongs a run. It is refused once that run is over, so it never restarts a motor. */
  isRenewal?: 1
}

/** An accepted start is answered with the end of the run by the server's clock. */
export const sendRelayCommand = personalOperation<RelayCommand, string>({
  ...greenhouses,
  key: 1007,
  changes: 'repeatable',
  patience: 15_000,
})

/** The stored run time of a relay: whole seconds, or for watering the three plans in minutes, such as "30,90,150". */
export interface RelayDefault {
  relay: string
  time: string | number
}

export const listRelayDefaults = personalOperation<{ deviceId: string }, { deviceConf: RelayDefault[] }>({
  ...greenhouses,
  key: 1015,
})

export const getRelayDefault = personalOperation<{ deviceId: string; relay: string }, { deviceConf?: RelayDefault }>({
  ...greenhouses,
  key: 1012,
})

/** Gives what is stored now. A watering plan that is left out, as in ",90,", stays as it is. */
export const saveRelayDefault = personalOperation<{ deviceId: string; ghId: string | number } & RelayDefault, string>({
  ...greenhouses,
  key: 1013,
  changes: 'repeatable',
})

/** "When these readings cross these thresholds, run this actuator." */
export interface AutomationRule {
  id: number
  rule_config_name: string
  /** 0 is off. */
  rule_config_is_use: 0 | 1
  /** Conditions and action as rules.ts reads and writes them. */
  rule_config_describe: string
  /** 1 when all conditions must hold, 0 when any one suffices. */
  rule_config_trigger_type: 0 | 1
}

export const listAutomationRules = personalOperation<{ dpId: string | number }, AutomationRule[]>({
  ...rules,
  key: 3007,
  user: 'userId',
})

/** Whether a greenhouse's rules may act at all. */
export const setGreenhouseAutoMode = personalOperation<{ id: string | number; ghIsAuto: 0 | 1 }, string>({
  ...rules,
  key: 3008,
  user: 'userId',
  changes: 'repeatable',
})

export const setAutomationRuleEnabled = personalOperation<{ ruleId: number; isUse: 0 | 1 }, string>({
  ...rules,
  key: 3009,
  user: 'userId',
  changes: 'repeatable',
})

/** Of a stored rule, what isn't sent stays as it is, also in its text: "wd>30$" changes the conditions alone. */
export interface AutomationRuleFields extends Partial<Omit<AutomationRule, 'id'>> {
  ruleGhId: string | number
  create_by: string | null
  update_by: string | null
  /** Missing for a new rule. */
  id: number | null
  create_time: string
  /** The action's relay and option once more, as they stand in the rule's text. */
  rule_config_operate_device?: string
  rule_config_open_state?: string
  rule_config_time?: string
}

export const saveAutomationRule = personalOperation<AutomationRuleFields, string>({
  ...rules,
  key: 3005,
  user: 'ruleUserId',
  changes: 'correctable',
})

/** A rule of the older editor, which knows no conditions. */
export interface WateringRule {
  ruleConfigName: string
  ruleConfigIsUse: 0 | 1
  /** 1 for a single trigger, 2 for several. */
  ruleConfigTriggerType: 1 | 2
  /** "01" waters, "00" stops. */
  ruleConfigOpenState: '00' | '01'
  /** Seconds, or '' for a rule that stops the watering. */
  ruleConfigTime: number | ''
}

export const createWateringRuleLegacy = personalOperation<
  WateringRule & { ruleid: string; ruleConfigOperateChannelId: '09'; create_by: string },
  string
>({ ...greenhouses, key: 3001, user: undefined, changes: 'correctable' })

export const updateWateringRuleLegacy = personalOperation<WateringRule & { id: string }, string>({
  ...greenhouses,
  key: 3002,
  user: undefined,
  changes: 'repeatable',
})
