/*
 * Binds a fertigation machine to one of the user's greenhouses. The greenhouse is checked first,
 * then the machine is looked up, with the outside platform deciding whether an unknown code gets a
 * row here. The final update checks once more that the machine is free, since others may bind it
 * between the steps.
 */
import { and, eq, isNull, or } from 'drizzle-orm'
import { bindFertigationMachine } from '../../../src/features/greenhouse/fertigation/operations'
import { handleInSteps } from '../../handler'
import { limited } from '../../fields'
import { Refusal } from '../../refusal'
import { own, shared } from '../../own'
import { askOutside } from '../../outsideServices'
import { findDevice } from '../devices/findDevice'
import { fertigationMachines, greenhouses } from './tables'

export const fertigationHandlers = [
  handleInSteps(bindFertigationMachine, async (request) => {
    const { fields, user, db } = request
    const code = fields.device_id
    const greenhouse = await own(db, user, greenhouses).find(fields.greenhouse_id)
    if (!greenhouse) throw new Refusal(3, '找不到该大棚')
    const whereThis = eq(fertigationMachines.code, code)
    await findDevice(request, '水肥机', code, async () => {
      // A machine that is already stored keeps its row, and with it its greenhouse.
      if (await platformKnows(code)) await shared(db).insert(fertigationMachines).values({ code }).onConflictDoNothing()
      const [machine] = await shared(db).select().from(fertigationMachines).where(whereThis)
      if (!machine) throw new Refusal(3, '找不到设备')
      // Binding to the same greenhouse again is allowed, and the update below then just renames
      // the machine.
      if (!machine.greenhouseId || machine.greenhouseId === greenhouse.id) return
      // The greenhouse is named only if it belongs to this user; otherwise the answer says merely
      // that the machine is taken.
      const place = await own(db, user, greenhouses).find(machine.greenhouseId)
      throw place ? new Refusal(3, `这台设备已在「${place.name}」`) : taken
    })
    // Of two users who bind the same machine at once, one is told that it is taken.
    const whereFree = or(isNull(fertigationMachines.greenhouseId), eq(fertigationMachines.greenhouseId, greenhouse.id))
    const [bound] = await shared(db)
      .update(fertigationMachines)
      .set({ greenhouseId: greenhouse.id, name: limited(fields.equipment_name, 15) })
      .where(and(whereThis, whereFree))
      .returning()
    if (!bound) throw taken
    return '绑定成功'
  }),
]

const taken = new Refusal(902, '设备已被其他人绑定')

/** Every machine stands on the platform under the one account of ours, which no phone ever sees. */
const platformKnows = (device_id: string) =>
  askOutside<object | null>('fertigation', {
    path: '/device',
    method: 'POST',
    // The key holds the account and the password, joined by a colon.
    fields: (key) => {
      const [account = '', password = ''] = key.split(':')
      return { account, password, device_id }
    },
    mayNotKnow: true,
  })
