/*
 * Lists, saves and switches the automation rules of a user's greenhouse, and keeps the older
 * watering rules in a table of their own. A change to the automation first finds the greenhouse
 * through its owner, then lets the rules act on the reports so far, and only then writes. The
 * column hasActed marks a rule that has acted on conditions which still hold; clearing it lets the
 * rule act once more.
 */
import { and, eq } from 'drizzle-orm'
import {
  createWateringRuleLegacy,
  listAutomationRules,
  saveAutomationRule,
  setAutomationRuleEnabled,
  setGreenhouseAutoMode,
  updateWateringRuleLegacy,
  type AutomationRuleFields,
  type WateringRule,
} from '../../../src/features/greenhouse/operations'
import { actuators, travelTimes, watering } from '../../../src/features/greenhouse/relays'
import { readRule } from '../../../src/features/greenhouse/rules'
import { handle, type Received } from '../../handler'
import { flag, limited, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { takeControls } from './controls'
import { readDefaults } from './defaults'
import { ownGreenhouse } from './ownership'
import type { Controller } from './reports'
import { automationRules, greenhouses, wateringRules } from './tables'

const unknownRule = '找不到该规则'

/** A greenhouse has five actuators, and a few rules for each. */
const mostRules = 50

/** In characters: a rule has a few conditions on each reading. */
const longestRule = 200

export const automationHandlers = [
  handle(listAutomationRules, async ({ fields, user, db }) => {
    const { greenhouse } = await ownGreenhouse(db, user, fields.dpId)
    const whereThisGreenhouse = eq(automationRules.greenhouseId, greenhouse.id)
    const rules = await own(db, user, automationRules).list(whereThisGreenhouse).orderBy(automationRules.id)
    return rules.map((rule) => ({
      id: rule.id,
      rule_config_name: rule.name,
      rule_config_is_use: rule.isOn ? 1 : 0,
      rule_config_describe: rule.text,
      rule_config_trigger_type: rule.needsAll ? 1 : 0,
    }))
  }),

  handle(setGreenhouseAutoMode, async ({ fields, user, db }) => {
    const { greenhouse, controller } = await ownGreenhouse(db, user, fields.id)
    await hearOut(db, controller)
    const isAutomatic = flag(fields.ghIsAuto)
    // Asking for the mode that is already set must not clear hasActed, or rules would act twice on
    // the same conditions.
    if (isAutomatic === greenhouse.isAutomatic) return ''
    await own(db, user, greenhouses).update(greenhouse.id, { isAutomatic })
    const whereThisGreenhouse = eq(automationRules.greenhouseId, greenhouse.id)
    await own(db, user, automationRules).update(whereThisGreenhouse, { hasActed: false })
    return ''
  }),

  handle(setAutomationRuleEnabled, async ({ fields, user, db }) => {
    const rules = own(db, user, automationRules)
    // The request names only the rule, so the rule is read first and leads to its greenhouse and
    // controller.
    const rule = await rules.get(fields.ruleId, unknownRule)
    const { controller } = await ownGreenhouse(db, user, String(rule.greenhouseId))
    const isOn = flag(fields.isUse)
    // Only switching on is checked: a rule can be switched off even while its run time is missing.
    if (isOn) await demandRunTime(db, controller, rule.text)
    await hearOut(db, controller)
    if (isOn !== rule.isOn) await rules.update(rule.id, { isOn, hasActed: false })
    return ''
  }),

  handle(saveAutomationRule, async ({ fields, user, form, db }) => {
    const { greenhouse, controller } = await ownGreenhouse(db, user, fields.ruleGhId)
    const whereHere = eq(automationRules.greenhouseId, greenhouse.id)
    // Without an id this looks for rule 0, and the rule is added as a new one. A rule from another
    // greenhouse, even of the same user, counts as unknown.
    const whereThisRule = and(eq(automationRules.id, wholeNumber(fields.id || '0')), whereHere)
    await hearOut(db, controller)
    // Read after hearOut, which may just have changed hasActed; a row read earlier would put the
    // old value back on saving.
    const [stored] = await own(db, user, automationRules).list(whereThisRule).for('update')
    if (fields.id && !stored) throw new Refusal(0, unknownRule)
    // A stored rule whose switch wasn't sent stays as it is.
    const isOn = stored && !fields.rule_config_is_use ? stored.isOn : flag(fields.rule_config_is_use)
    const rule = { ...received(fields, stored), isOn, greenhouseId: greenhouse.id }
    if (isOn) await demandRunTime(db, controller, rule.text)
    // Only a rule that says something new acts anew on conditions that hold already.
    const isAsBefore = stored?.text === rule.text && stored.needsAll === rule.needsAll && stored.isOn === isOn
    // Renaming a rule that has acted keeps the mark. Changing "wd>30" to "wd>28" clears it, so the
    // rule can act at the next report if that condition holds.
    const hasActed = isAsBefore && stored.hasActed
    if (stored) await own(db, user, automationRules).update(stored.id, { ...rule, hasActed })
    else await form.add(automationRules, rule, { most: mostRules, where: whereHere, remedy: '修改' })
    return ''
  }),

  handle(createWateringRuleLegacy, async ({ fields, user, form }) => {
    const rule = { ...receivedOlder(fields), ruleId: limited(fields.ruleid, 30), userId: user }
    await form.add(wateringRules, rule, { most: mostRules })
    return ''
  }),

  handle(updateWateringRuleLegacy, async ({ fields, user, db }) => {
    await own(db, user, wateringRules).update(fields.id, receivedOlder(fields), unknownRule)
    return ''
  }),
]

/** Before a greenhouse's rules change, they act as they were on everything up to now. */
async function hearOut(transaction: Database, controller: Controller | null) {
  if (controller) await takeControls(transaction, controller.code)
}

/** Without a measured run time a rule would never act, so switching it on is refused with the reason. */
async function demandRunTime(db: Database, controller: Controller | null, text: string) {
  const actuator = readRule(text)?.actuator
  // Watering runs for the minutes in its rule, so it needs no measured time.
  if (actuator === undefined || actuator === watering) return
  const times = travelTimes(controller ? await readDefaults(db, controller.code) : [])
  // A time of 0 is refused like a missing one, since the evaluation drops such rules too.
  if (!times.get(actuator)) throw new Refusal(0, `请先记录${actuators[actuator]!.name}的运行时间`)
}

/** Of a stored rule, only what was changed is sent: perhaps its conditions alone, as in "wd>30$", or its action. */
function received(fields: Received<AutomationRuleFields>, stored?: typeof automationRules.$inferSelect) {
  // With "wd>30$A" stored, "wd>28$" becomes "wd>28$A" and "$B" becomes "wd>30$B".
  const [conditions, action] = fields.rule_config_describe.split('$')
  const [storedConditions, storedAction] = stored?.text.split('$') ?? []
  const text = `${conditions || storedConditions}$${action || storedAction}`
  // Checked after merging, so the limit of 200 characters applies to the whole text. An unreadable
  // rule is refused just like one without conditions.
  if (text.length > longestRule || !readRule(text)?.conditions.length) throw new Refusal(0, '规则内容有误')
  const needsAll = stored && !fields.rule_config_trigger_type ? stored.needsAll : flag(fields.rule_config_trigger_type)
  // An empty name keeps the stored one.
  return { name: limited(fields.rule_config_name, 30) || (stored?.name ?? ''), text, needsAll }
}

/**
 * Serves both creating and updating. The ruleId is added only on creation, so an update leaves it
 * alone.
 */
const receivedOlder = (fields: Received<WateringRule>) => ({
  name: limited(fields.ruleConfigName, 30),
  isOn: flag(fields.ruleConfigIsUse),
  triggerType: wholeNumber(fields.ruleConfigTriggerType),
  openState: limited(fields.ruleConfigOpenState, 2),
  seconds: fields.ruleConfigTime ? wholeNumber(fields.ruleConfigTime) : null,
})
