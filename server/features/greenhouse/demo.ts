/*
 * Holds the codes and ids that stand for the demo, and writes the demo farmer's data into the
 * database. The greenhouses go in first, because the controllers and rules that follow carry their
 * ids, and the run times and past runs then refer to the controllers by code. Tests use the same
 * constants, so a changed code or id has to agree with them.
 */
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { automationRules, controllers, fertigationMachines, greenhouses, relayDefaults, relayRuns } from './tables'

/** Codes to scan: as printed on controllers that can be bound, on one that is bound, and on none of ours. */
export const sampleControllers = {
  free: ['QL2607000311', 'QL2607000312', 'QL2607000313'],
  taken: 'QL2503000102',
  unknown: 'QL0000000000',
}

export const sampleFertigationMachine = 'SF2607000021'

/** The demo farmer's greenhouses: two that report, one whose controller lost contact and one without a controller. */
export const demoGreenhouses = { tomatoes: 101, strawberries: 102, cucumbers: 103, seedlings: 104 }

const tomatoes = 'QL2503000101'
/**
 * Taken from the samples, so that the code to scan as taken is the one that fill really binds.
 */
const strawberries = sampleControllers.taken
const cucumbers = 'QL2503000103'
const day = 24 * 60 * 60 * 1000

export async function fill(db: Database) {
  // Only the strawberries are automatic, and the rules below belong to that greenhouse too.
  await db.insert(greenhouses).values(
    [
      { id: demoGreenhouses.tomatoes, name: '1号番茄棚', crop: '番茄', picture: 'greenhouse/tomatoes.png' },
      { id: demoGreenhouses.strawberries, name: '2号草莓棚', crop: '草莓', picture: 'greenhouse/strawberries.png' },
      { id: demoGreenhouses.cucumbers, name: '3号黄瓜棚', crop: '黄瓜', picture: 'greenhouse/cucumbers.png' },
      { id: demoGreenhouses.seedlings, name: '育苗棚', crop: '生菜', picture: 'greenhouse/seedlings.png' },
    ].map((greenhouse) => ({
      ...greenhouse,
      userId: demoUser.id,
      isAutomatic: greenhouse.id === demoGreenhouses.strawberries,
    })),
  )
  // The free controllers get no greenhouse, which leaves them open for binding. The cucumbers'
  // silentSince makes describeReport give -1 for both states.
  await db
    .insert(controllers)
    .values([
      { code: tomatoes, greenhouseId: demoGreenhouses.tomatoes },
      { code: strawberries, greenhouseId: demoGreenhouses.strawberries },
      { code: cucumbers, greenhouseId: demoGreenhouses.cucumbers, silentSince: new Date(Date.now() - day) },
      ...sampleControllers.free.map((code) => ({ code })),
    ])

  await db.insert(fertigationMachines).values({ code: sampleFertigationMachine })

  // The third vent of the tomatoes hasn't been measured yet.
  await db.insert(relayDefaults).values([
    { controller: tomatoes, relay: '01', time: '175' },
    { controller: tomatoes, relay: '03', time: '58' },
    { controller: tomatoes, relay: '05', time: '60' },
    { controller: tomatoes, relay: '09', time: '20,40,60' },
    { controller: strawberries, relay: '01', time: '180' },
    { controller: strawberries, relay: '03', time: '60' },
    { controller: strawberries, relay: '05', time: '60' },
    { controller: strawberries, relay: '07', time: '62' },
    { controller: cucumbers, relay: '01', time: '170' },
  ])
  // Conditions stand before the dollar sign and the relay right after it: 'wd>25&&sd>60$05-0'
  // joins two conditions for relay 05.
  await db.insert(automationRules).values(
    [
      { name: '通风1全开', text: 'wd>28$03-0', isOn: true },
      { name: '通风1全关', text: 'wd<18$04-1', isOn: true },
      { name: '浇水半小时', text: 'trsd<30$09-0', isOn: true },
      { name: '通风2全开', text: 'wd>25&&sd>60$05-0', isOn: false },
    ].map((rule) => ({ ...rule, greenhouseId: demoGreenhouses.strawberries, needsAll: true })),
  )
  await db.insert(relayRuns).values([
    { controller: tomatoes, ...watered(new Date(Date.now() - day)) },
    { controller: strawberries, ...watered(new Date(Date.now() - 2 * day)) },
  ])
}

/**
 * A run of 30 minutes from the given start; with starts one and two days back, both are over when
 * fill stores them.
 */
const watered = (startedAt: Date) => ({
  relay: '09',
  startedAt,
  endsAt: new Date(startedAt.getTime() + 30 * 60 * 1000),
  stoodAt: 10,
  order: '浇水30分钟开启',
})
