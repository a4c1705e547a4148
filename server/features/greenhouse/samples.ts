/*
 * Pairs the feature's operations with example requests that fit the demo data. Most are fixed
 * values built on the demo greenhouses and controllers. Where a request needs the id of a stored
 * rule, a function of the database finds or inserts that rule first and puts its id into the
 * fields.
 */
import { eq } from 'drizzle-orm'
import * as asked from '../../../src/features/greenhouse/operations'
import { bindFertigationMachine } from '../../../src/features/greenhouse/fertigation/operations'
import {
  bindGreenhouseController,
  fetchControllerRegistration,
} from '../../../src/features/greenhouse/binding/operations'
import { createGreenhouse, geocodeAddress } from '../../../src/features/greenhouse/creation/operations'
import { listGreenhouses, listGreenhousesLegacy } from '../../../src/features/greenhouse/list/operations'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { sample } from '../../sample'
import { demoGreenhouses, sampleControllers, sampleFertigationMachine } from './demo'
import { automationRules, wateringRules } from './tables'

const dpId = demoGreenhouses.strawberries
/**
 * It has to stand in the greenhouse above: saving a relay default sends both, and ownController
 * refuses a controller that stands elsewhere.
 */
const deviceId = 'QL2503000102'

/**
 * Holds what creating and updating an older rule have in common; each sample adds its own ids.
 */
const olderRule: asked.WateringRule = {
  ruleConfigName: '早上浇水',
  ruleConfigIsUse: 1,
  ruleConfigTriggerType: 1,
  ruleConfigOpenState: '01',
  ruleConfigTime: 600,
}

/**
 * The action after the $ in the description, 03-0, matches the separate device and open state
 * fields, so change them together. The id is added when the sample is built.
 */
const rule = {
  ruleGhId: dpId,
  rule_config_name: '通风1全开',
  rule_config_is_use: 1,
  rule_config_describe: 'wd>31$03-0',
  rule_config_trigger_type: 1,
  create_by: null,
  update_by: null,
  create_time: '',
  rule_config_operate_device: '03',
  rule_config_open_state: '0',
  rule_config_time: '',
} as const

/**
 * Rule ids are generated by the database, so one is looked up. The greenhouse needs at least one
 * rule, or reading the id throws.
 */
async function anyRule(db: Database) {
  const [found] = await db.select().from(automationRules).where(eq(automationRules.greenhouseId, dpId))
  return found!.id
}

/**
 * Each call inserts a new rule for the demo user, so the update has a row of its own to change and
 * doesn't depend on the create sample.
 */
async function anyOlderRule(db: Database) {
  const row = { userId: demoUser.id, ruleId: '1', name: '晚上浇水', isOn: true, triggerType: 1, openState: '01' }
  const [added] = await db.insert(wateringRules).values(row).returning()
  return String(added!.id)
}

/**
 * The relay command carries no sending time, so it counts as sent now and can't be refused for its
 * age.
 */
export const samples = [
  sample(listGreenhouses, {}),
  sample(listGreenhousesLegacy, {}),
  sample(fetchControllerRegistration, { file: `${sampleControllers.taken}.json` }),
  sample(createGreenhouse, {
    ghname: '4号辣椒棚',
    ghimg: 'greenhouse/new.png',
    selectProduct: '辣椒',
    selectProductId: 30,
    ghaddress: '山东省潍坊市寿光市洛城街道',
    ghlng: 118.8,
    ghLat: 36.9,
    ghstate: 1,
    ghdatastate: '0',
    ghisauto: 0,
  }),
  sample(bindGreenhouseController, { did: sampleControllers.free[0]!, ghid: demoGreenhouses.seedlings }),
  sample(bindFertigationMachine, {
    device_id: sampleFertigationMachine,
    greenhouse_id: String(demoGreenhouses.tomatoes),
    url_config: '',
    equipment_name: '番茄棚水肥机',
  }),
  sample(geocodeAddress, { address: '山东省潍坊市寿光市', output: 'json' }, { isAlike: true }),
  sample(asked.getGreenhouse, { dpId }),
  sample(asked.getGreenhouseReadings, { dpId }),
  sample(asked.listRunningRelayOrders, { did: deviceId }),
  // Where no rule acts by itself, so that nothing runs already, whatever the time of day
  sample(asked.sendRelayCommand, {
    ghId: demoGreenhouses.tomatoes,
    deviceId: 'QL2503000101',
    status: 1,
    time: 60,
    zhiling: '03',
    order: '通风1开启',
    endTime: '',
  }),
  sample(asked.listRelayDefaults, { deviceId }),
  sample(asked.getRelayDefault, { deviceId, relay: '03' }),
  sample(asked.saveRelayDefault, { deviceId, ghId: dpId, relay: '03', time: 65 }),
  sample(asked.listAutomationRules, { dpId }),
  sample(asked.setGreenhouseAutoMode, { id: dpId, ghIsAuto: 0 }),
  sample(asked.setAutomationRuleEnabled, async (db) => ({ ruleId: await anyRule(db), isUse: 0 })),
  sample(asked.saveAutomationRule, async (db) => ({ ...rule, id: await anyRule(db) }), { idField: 'id' }),
  sample(asked.createWateringRuleLegacy, {
    ...olderRule,
    ruleid: '1',
    ruleConfigOperateChannelId: '09',
    create_by: '',
  }),
  sample(asked.updateWateringRuleLegacy, async (db) => ({ ...olderRule, id: await anyOlderRule(db) })),
]
