import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { cropIdOf } from '../standards/crops'
import { findOpenStandard } from '../standards/openStandard'
import { nameBatch } from './batches'
import { beginPlanting } from './beginPlanting'
import { plots } from './tables'

interface NewPlanting {
  /** That of an earlier planting whose place it takes. The demo data chooses it, too. */
  id?: number
  userId: number
  plotId: number
  standardId: number
  /** In mu. */
  plantedArea: number
  /** A day such as "2027-01-01". */
  startsOn: string
  /** The beginning of the day on which the user enters it. */
  enteredAt?: Date
  /** Without one, the planting gets the next name of its crop. */
  batchName?: string
}

/** Begins a planting on a plot of the user's, in its caller's transaction. */
export async function createPlanting(db: Database, wanted: NewPlanting) {
  const { userId, startsOn, plantedArea } = wanted
  const plot = await own(db, userId, plots).get(wanted.plotId, '没有找到这个地块')
  // Other crops may grow between: together they can take more than there is.
  if (plantedArea > plot.area) throw new Refusal(0, `${plot.name}只有${plot.area}亩`)
  const { standard, product } = await findOpenStandard(db, wanted.standardId, userId)
  const planting = await beginPlanting(
    db,
    {
      ...(wanted.id && { id: wanted.id }),
      userId,
      productId: product.id,
      cropId: cropIdOf(product),
      cropName: product.name,
      picture: product.picture,
      shelfLife: product.shelfLife,
      batchName: wanted.batchName || (await nameBatch(db, userId, product)),
      plotId: plot.id,
      plotName: plot.name,
      plotArea: plot.area,
      plantedArea,
      startsOn,
      enteredAt: wanted.enteredAt,
    },
    standard,
  )
  if (!planting) throw new Refusal(0, '这个标准还没有生命周期，请先添加')
  return planting
}
