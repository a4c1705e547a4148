/*
 * Answers the requests that list, save and delete a user's plots. Rows are reached through own
 * with the user's id, so an id from the request is looked up among that user's land. Saving
 * creates a plot or corrects one, and a correction also reaches the copies of name and area that
 * growing plantings hold.
 */
import { and, eq } from 'drizzle-orm'
import { deletePlot, listPlots, refreshPlots, savePlot } from '../../../src/features/plantings/plots/operations'
import { handle, type Received } from '../../handler'
import { amount, degrees, overStored } from '../../fields'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { plantedOn, plotsOf, whereGrowing } from './plots'
import { plantings, plots } from './tables'

const unknownPlot = '没有找到这个地块'
const wrongArea = new Refusal(0, '地块面积请填大于0的亩数')

/** The land of users. */
export const plotHandlers = [
  handle(listPlots, ({ user, db }) => plotsOf(db, user)),
  handle(refreshPlots, ({ user, db }) => plotsOf(db, user)),

  handle(savePlot, async ({ fields, user, form, db }) => {
    // Without an id this is a new plot.
    if (!fields.massifid) return (await form.add(plots, { ...readPlot(fields), userId: user }, { most: 500 })).id
    // Locks the row, so that two corrections of one plot follow each other.
    const [plot] = await own(db, user, plots).list(fields.massifid).for('update')
    if (!plot) throw new Refusal(0, unknownPlot)
    const { id, name: massif_name, area: massif_area, address: addressIn, latitude, longitude } = plot
    const stored = { massif_name, massif_area, addressIn, latitude, longitude }
    const changed = readPlot(overStored(stored, fields))
    const planted = await plantedOn(db, user, id)
    // With 3 of 3.5 mu planted, 3.2 is accepted and 2.9 refused. If 4 mu were planted on those
    // 3.5, the limit would be 3.5, and the plot could still be saved with its area unchanged.
    if (changed.area < Math.min(plot.area, planted)) throw new Refusal(0, `这个地块上正种着${planted}亩，面积不能更小`)
    await own(db, user, plots).update(id, changed)
    // What grew there before keeps the name under which it was sold.
    const whereGrowsHere = and(eq(plantings.plotId, id), whereGrowing)!
    await own(db, user, plantings).update(whereGrowsHere, { plotName: changed.name, plotArea: changed.area })
    return id
  }),

  handle(deletePlot, async ({ fields, user, db }) => {
    await own(db, user, plots).remove(fields.massifid, unknownPlot)
    return ''
  }),
]

type ReceivedPlot = Received<Record<'massif_name' | 'massif_area' | 'addressIn' | 'latitude' | 'longitude', string>>

function readPlot(fields: ReceivedPlot) {
  const name = fields.massif_name.trim()
  const address = fields.addressIn.trim()
  // Spreading counts code points, so a rare character that takes two UTF-16 units counts as one.
  if (!name || [...name].length > 10) throw new Refusal(0, '地块名称请填1到10个字')
  const area = amount(fields.massif_area, { from: 0.001, below: 100_000, refusal: wrongArea })
  if (!address) throw new Refusal(0, '地址不能为空')
  return { name, area, address, latitude: degrees(fields.latitude), longitude: degrees(fields.longitude) }
}
