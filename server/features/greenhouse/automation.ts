import { and, eq, inArray } from 'drizzle-orm'
import { travelTimes } from '../../../src/features/greenhouse/relays'
import { isMet, readRule, ruleOptions } from '../../../src/features/greenhouse/rules'
import { readDefaults } from './defaults'
import { lastReport, newReports, readingAt } from './reports'
import { saveRuns, startRelay, stopRelay, type Controls } from './runs'
import { runningAt } from './standing'
import { automationRules, controllers, greenhouses } from './tables'

/**
 * Evaluates a greenhouse's rules on every report since the last evaluation, at the time of each report. So the result
 * is the same whether the servers are asked every minute or once a day.
 */
export async function letRulesAct(controls: Controls) {
  const { db, controller, runs } = controls
  const heardUntil = lastReport(controller)
  if (controller.heardUntil && controller.heardUntil >= heardUntil) return

  const rules = await rulesOnDuty(controls)
  for (const time of rules.length ? newReports(controller) : []) {
    const reading = readingAt(controller, runs, time)
    const [met, unmet] = partition(rules, (rule) => isMet(rule, rule.needsAll, reading))
    for (const rule of unmet) rule.hasActed = false
    const [stops, starts] = partition(met, isStop)
    for (const rule of [...stops, ...starts]) {
      const isBarred = !isStop(rule) && stops.some(({ actuator }) => actuator === rule.actuator)
      rule.hasActed ||= !isBarred && act(controls, rule, time)
    }
  }

  await saveRuns(controls)
  const idsOf = (some: RuleOnDuty[]) => some.map(({ id }) => id)
  const whereActed = inArray(automationRules.id, idsOf(rules.filter(({ hasActed }) => hasActed)))
  await db
    .update(automationRules)
    .set({ hasActed: whereActed })
    .where(inArray(automationRules.id, idsOf(rules)))
  await db.update(controllers).set({ heardUntil }).where(eq(controllers.code, controller.code))
}

function partition<Item>(items: Item[], isFirst: (item: Item) => boolean): [Item[], Item[]] {
  return [items.filter(isFirst), items.filter((item) => !isFirst(item))]
}

/** While its conditions hold, no other rule starts the actuator. */
const isStop = ({ seconds }: RuleOnDuty) => !seconds

type RuleOnDuty = Awaited<ReturnType<typeof rulesOnDuty>>[number]

/** The rules that are switched on and know how long to run their relay; 0 seconds stop it. */
async function rulesOnDuty({ db, controller }: Controls) {
  const stored = await db
    .select({ row: automationRules })
    .from(automationRules)
    .innerJoin(greenhouses, eq(greenhouses.id, automationRules.greenhouseId))
    .where(and(eq(greenhouses.id, controller.greenhouseId!), greenhouses.isAutomatic, automationRules.isOn))
    .orderBy(automationRules.id)
    // As many as their list shows
    .limit(500)
  const travel = travelTimes(stored.length ? await readDefaults(db, controller.code) : [])

  return stored.flatMap(({ row }) => {
    const rule = readRule(row.text)
    if (!rule) return []
    const { relay, minutes } = ruleOptions[rule.actuator]![rule.option]!
    const seconds = minutes === undefined ? (travel.get(rule.actuator) ?? 0) : minutes * 60
    return seconds || minutes === 0 ? [{ ...row, ...rule, relay, seconds }] : []
  })
}

/** Gives false when the action has to wait for a run in the other direction; the next report tries again. */
function act(controls: Controls, { name, relay, seconds }: RuleOnDuty, time: Date): boolean {
  const running = runningAt(controls.runs, relay, time)
  if (!seconds) stopRelay(controls, relay, time)
  else if (running) return running.relay === relay
  else startRelay(controls, relay, seconds, `智能规则：${name}`, time)
  return true
}
