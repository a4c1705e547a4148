/*
 * Answers two requests: to bind a free station to a user, and to change the plot of a station
 * already bound. Both send their fields through readPlot, which throws before anything is written.
 * Binding is one conditional update, followed by the station's first warning settings.
 */
import { and, eq, isNull } from 'drizzle-orm'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import { bindFieldStation, updateFieldStation, type PlotFields } from '../../../src/features/stations/operations'
import { answer, Refusal, SpokenRefusal, type Received } from '../../answer'
import { own, shared } from '../../own'
import { fieldStations } from './tables'
import { startWarnings } from './warnings'

export const plotAnswers = [
  answer(bindFieldStation, async ({ fields, user, db }) => {
    const plot = readPlot(fields)
    if (!plot.address) throw new Refusal(0, '请选择地址')
    const [longitude, latitude] = [fields.ghLng, fields.ghLat].map(Number)
    const now = new Date()
    // Of two who scan the same station at once, one is told that it is taken.
    const isFree = and(eq(fieldStations.code, fields.deviceId), isNull(fieldStations.userId))
    // No row comes back both for an unknown code and for a station that has a user, so one refusal
    // speaks for both.
    const [bound] = await shared(db)
      .update(fieldStations)
      .set({ ...plot, userId: user, longitude, latitude, boundAt: now, warnedUntil: now })
      .where(isFree)
      .returning()
    if (!bound) throw new Refusal(0, '该设备不存在或已被绑定')
    await startWarnings(db, bound.id, now)
    return ''
  }),

  answer(updateFieldStation, async ({ fields, user, db }) => {
    const [changed] = await own(db, user, fieldStations).update(fields.id, readPlot(fields))
    if (!changed) throw new SpokenRefusal(0, '没有找到这台设备')
    return ''
  }),
]

function readPlot(fields: Received<PlotFields>) {
  const name = fields.deviceName.trim().slice(0, 30)
  // An empty yield becomes NaN. The range test below is written as a negation because NaN fails
  // each comparison and so is refused too.
  const area = Number(fields.fieldYield || Number.NaN)
  const crop = nineCrops.find(({ fieldPlantId }) => String(fieldPlantId) === fields.fieldPlantId)
  if (!name) throw new SpokenRefusal(0, '请输入青畴名称')
  if (!(area > 0 && area < 1_000_000)) throw new SpokenRefusal(0, '请输入地块面积')
  if (!crop) throw new SpokenRefusal(0, '请选择种植作物')
  return {
    name,
    area,
    address: fields.fieldAddress.slice(0, 200),
    plantId: crop.fieldPlantId,
    plantName: fields.fieldPlantName,
  }
}
