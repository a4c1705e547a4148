/*
 * Answers requests that show a greenhouse, its readings and its runs, that start or stop relays,
 * and that keep their default run times. Handlers first look up the greenhouse or controller
 * through the ownership functions, which throw when it isn't the user's. A relay command then
 * locks the controller, checks the request against its runs and stops, changes the runs in memory
 * and finally saves them. Nothing moved is stored until saveRuns is called.
 */
import { eq } from 'drizzle-orm'
import {
  getGreenhouse,
  getGreenhouseReadings,
  getRelayDefault,
  listRelayDefaults,
  listRunningRelayOrders,
  saveRelayDefault,
  sendRelayCommand,
} from '../../../src/features/greenhouse/operations'
import {
  actuatorOf,
  actuators,
  longestRun,
  readPlans,
  watering,
  wateringPlans,
} from '../../../src/features/greenhouse/relays'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { amount, limited, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { shared } from '../../own'
import { describeReport, letRulesActAndLook, takeControls } from './controls'
import { readDefaults } from './defaults'
import { ownController, ownGreenhouse, recordOf } from './ownership'
import { isStoppedSince, saveRuns, saveStop, startRelay, stopRelay, type Controls } from './runs'
import { runningAt } from './standing'
import { fertigationMachines, relayDefaults } from './tables'

export const relayHandlers = [
  handle(getGreenhouse, async ({ fields, user, db }) => {
    const { greenhouse } = await ownGreenhouse(db, user, fields.dpId)
    const machines = await shared(db)
      .select()
      .from(fertigationMachines)
      .where(eq(fertigationMachines.greenhouseId, greenhouse.id))
      .orderBy(fertigationMachines.code)
      .limit(10)
    return { dpList: recordOf(greenhouse), machines: machines.map(({ name, code }) => name || code) }
  }),

  handle(getGreenhouseReadings, async ({ fields, user, db }) => {
    const { controller } = await ownGreenhouse(db, user, fields.dpId)
    // A greenhouse without a controller gives an empty list, not a refusal.
    return controller ? [describeReport(controller, await letRulesActAndLook(db, controller))] : []
  }),

  handle(listRunningRelayOrders, async ({ fields, user, db }) => {
    const runs = await letRulesActAndLook(db, await ownController(db, user, fields.did))
    // Runs are indexed by actuator, with gaps for those that have never run; the gaps are dropped
    // here. Finished runs stay in lastRuns, while mapList keeps those that end in the future.
    const lastRuns = runs.flatMap((run) => (run ? [run] : []))
    return {
      mapList: lastRuns
        .filter(({ endsAt }) => endsAt > new Date())
        .map(({ relay, endsAt }) => ({ relay, end_time: dateTimeText(endsAt) })),
      lastRuns: lastRuns.map(({ relay, startedAt, endsAt }) => ({
        relay,
        start_time: dateTimeText(startedAt),
        end_time: dateTimeText(endsAt),
      })),
    }
  }),

  handle(sendRelayCommand, async ({ fields, user, db }) => {
    const { code } = await ownController(db, user, fields.deviceId, fields.ghId)
    // The lock comes before the checks, so no other request can start or stop anything between a
    // check and the save.
    const controls = await takeControls(db, code)
    const actuator = actuatorOf(fields.zhiling)
    if (actuator === undefined) throw new Refusal(0, '设备没有这个开关')
    const isStart = fields.status === '1'
    if (!isStart && fields.status !== '2') throw new Refusal(0, '请求有误', 400)
    // A command without a time counts as sent now, so it can't be too old.
    const sentAt = new Date(fields.t ? amount(fields.t) : Date.now())
    if (isStart) await demandInTime(controls, actuator, sentAt)
    // This stands before saveStop, so a stop refused because the controller is offline leaves no
    // note that could block later starts.
    if (controls.controller.silentSince) throw new Refusal(0, '设备离线，请检查设备的电源和网络')
    // A renewal may only prolong. Without this check, one arriving after a stop would begin a new
    // run.
    if (fields.isRenewal === '1' && !runningAt(controls.runs, fields.zhiling, new Date())) {
      throw new Refusal(0, '设备已停止')
    }
    if (isStart) {
      const end = start(controls, fields.zhiling, wholeNumber(fields.time), limited(fields.order, 30))
      await saveRuns(controls)
      return end
    }
    // A stop is carried out however late it arrives: a motor that stands still does no harm.
    const now = new Date()
    stopRelay(controls, fields.zhiling, now)
    // The stop is noted even where nothing ran, to hold back a start still on its way. A phone
    // clock 8 seconds ahead is capped at now; otherwise starts sent in those 8 seconds would count
    // as overtaken.
    await saveStop(controls, actuator, sentAt < now ? sentAt : now)
    await saveRuns(controls)
    return ''
  }),

  handle(listRelayDefaults, async ({ fields, user, db }) => {
    const { code } = await ownController(db, user, fields.deviceId)
    return { deviceConf: await readDefaults(db, code) }
  }),

  handle(getRelayDefault, async ({ fields, user, db }) => {
    const { code } = await ownController(db, user, fields.deviceId)
    const defaults = await readDefaults(db, code)
    return { deviceConf: defaults.find(({ relay }) => relay === fields.relay) }
  }),

  handle(saveRelayDefault, async ({ fields: { deviceId, ghId, relay, time: sent }, user, db }) => {
    const { code } = await ownController(db, user, deviceId, ghId)
    const actuator = actuatorOf(relay)
    const time = actuator === watering ? await withStoredPlans(db, code, sent) : sent
    // Both cases become seconds: plans "30,90,150" give 1800, 5400 and 9000, while another relay
    // gives a single length. Plans that can't be read give undefined and are refused below.
    const seconds = actuator === watering ? readPlans(time)?.map((minutes) => minutes * 60) : [wholeNumber(time)]
    const isSound = seconds?.every((length) => length > 0 && length <= longestRun(actuator ?? watering))
    if (actuator === undefined || !isSound) throw new Refusal(0, '运行时间有误')
    await db
      .insert(relayDefaults)
      .values({ controller: code, relay, time })
      .onConflictDoUpdate({ target: [relayDefaults.controller, relayDefaults.relay], set: { time } })
    return time
  }),
]

/** Of the three plans, a phone sends the one that its user changed, as in ",90,". */
async function withStoredPlans(db: Database, code: string, sent: string): Promise<string> {
  // Another phone that changes another plan waits here.
  await takeControls(db, code)
  // Read after the lock, so that a plan just saved by another phone isn't overwritten with its old
  // value.
  const stored = wateringPlans(await readDefaults(db, code))
  const plans = sent.split(',')
  // With "30,60,150" stored, ",90," becomes "30,90,150". A sent "0" isn't empty, so it replaces
  // the stored plan and is then refused as a run time.
  return plans.map((minutes, plan) => minutes || stored[plan]).join()
}

/** How far a phone's idea of the servers' time can be ahead, in ms: it learns that from their answers. */
const mostAhead = 10_000

/** Refuses a start that was on its way for too long, or that a later stop has overtaken. */
async function demandInTime(controls: Controls, actuator: number, sentAt: Date) {
  // Negative when the phone's clock is ahead: -8000 still passes, -12000 is refused.
  const age = Date.now() - sentAt.getTime()
  if (age < -mostAhead) throw new Refusal(0, '手机时间不准，没有执行，请重试')
  // The phone has timed out by now and told its user that the command failed.
  if (age > sendRelayCommand.patience!) throw new Refusal(0, '指令到达太晚，没有执行，请重试')
  if (await isStoppedSince(controls, actuator, sentAt)) {
    throw new Refusal(0, '设备刚刚被停止，没有开启，需要时请重试')
  }
}

/** Gives the end of the run by the server's clock, whatever the phone's clock says. */
function start(controls: Controls, relay: string, seconds: number, order: string): string {
  // One moment serves both the check for a running relay and the new run, so they can't disagree
  // about a run that is just ending.
  const now = new Date()
  const actuator = actuatorOf(relay)!
  const { name } = actuators[actuator]!
  if (!seconds) throw new Refusal(0, `请先记录${name}的运行时间`)
  if (seconds > longestRun(actuator)) throw new Refusal(0, '运行时间过长')
  const running = runningAt(controls.runs, relay, now)
  // startRelay would itself stop the opposite run and reverse at once; here the user has to stop
  // it first. A run in the same direction passes and is prolonged or replaced.
  if (running && running.relay !== relay) throw new Refusal(0, `${name}正在反向运行，请先停止`)
  // The length counts from now and isn't added to what is left: 60 seconds sent with 40 remaining
  // end in 60, not 100.
  return dateTimeText(startRelay(controls, relay, seconds, order, now))
}
