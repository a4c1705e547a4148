/*
 * Offers environment packages for nine crops and subscribes stations to them. A package's limits
 * aren't stored: getFieldPackageStages reads the catalogue's stage ranges, and limitsIn turns them
 * into limits for each reading, with withWarning adding the outer bounds. Subscriptions tie a
 * station to a product id, and listStationsWithoutPackage uses them to leave out stations that
 * already have the package.
 */
import { and, asc, eq, isNull, notInArray } from 'drizzle-orm'
import {
  getFieldPackageStages,
  listFieldPackages,
  listStationsWithoutPackage,
  subscribeFieldPackage,
  type FieldPackageStage,
  type PackageReading,
} from '../../../src/features/stations/operations'
import { notSet, packageKinds } from '../../../src/features/stations/packages/kinds'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { SpokenRefusal } from '../../refusal'
import { own, shared } from '../../own'
import { products, stageRanges, stages } from '../standards/tables'
import { asFieldStation } from './records'
import { fieldPackageSubscriptions, fieldStations } from './tables'

/** The readings that a package takes from the crop's planting standards. */
const factors: Partial<Record<PackageReading, string>> = {
  awd: '空气温度',
  asd: '空气湿度',
  lwd: '土壤温度',
  lsd: '土壤湿度',
  sun: '光照',
  co2: '二氧化碳',
  ph: '土壤PH值',
  ddv: '土壤EC值',
}

/** Standards give light in thousands of lux. */
const scales: Partial<Record<PackageReading, number>> = { sun: 1000 }

/** Planting standards say nothing of the weather, and what open land stands is much the same for each crop. */
const weatherLimits: Partial<Record<PackageReading, Span>> = {
  phws: { min: 0, max: 5.5, warnMin: 0, warnMax: 10 },
  phyl: { min: 0, max: 0.5, warnMin: 0, warnMax: 1 },
  phqy: { min: 990, max: 1040, warnMin: 980, warnMax: 1050 },
}

export const packageHandlers = [
  handle(listFieldPackages, () =>
    nineCrops.map(({ id, name, code }) => ({
      id,
      title: `${name}全程环境管理包`,
      img: `img/package-${code}.jpg`,
      plant_name: name,
    })),
  ),

  handle(getFieldPackageStages, async ({ fields, db }) => {
    // Products with an owner are left out, so a package can't be read from a user's own crop.
    const whereOffered = and(eq(products.id, wholeNumber(fields.listId)), isNull(products.ownerId))
    const found = await shared(db)
      .select({ stage: stages, range: stageRanges, crop: products.name })
      .from(stages)
      .innerJoin(products, eq(products.id, stages.productId))
      .innerJoin(stageRanges, eq(stageRanges.stageId, stages.id))
      .where(whereOffered)
      .orderBy(asc(stages.position))
    // The join gives a row for each range, so a stage appears several times. The map keeps one row
    // per stage, and a repeated key holds its first place, which preserves the order by position.
    // Stages without ranges drop out in the inner join.
    const lives = new Map(found.map((row) => [row.stage.id, row]))
    return [...lives.values()].map(({ stage, crop }) => ({
      id: stage.id,
      product_name: crop,
      product_life: stage.name,
      ...limitsIn(found.filter((row) => row.stage.id === stage.id).map(({ range }) => range)),
    }))
  }),

  handle(listStationsWithoutPackage, async ({ fields, user, db }) => {
    const { productId } = fieldPackageSubscriptions
    const subscribed = await own(db, user, fieldPackageSubscriptions).list(eq(productId, wholeNumber(fields.setmealId)))
    const whereOthers = notInArray(
      fieldStations.id,
      subscribed.map((subscription) => subscription.stationId),
    )
    // With nobody subscribed there is no id to exclude, so the condition is dropped and the user's
    // stations are all listed.
    const found = await own(db, user, fieldStations)
      .list(subscribed.length ? whereOthers : undefined)
      .orderBy(fieldStations.id)
    return found.map(asFieldStation)
  }),

  handle(subscribeFieldPackage, async ({ fields, user, db }) => {
    const station = await own(db, user, fieldStations).find(fields.fieldId)
    const productId = wholeNumber(fields.setmealId)
    // An unknown station and a product outside the nine crops get the same message.
    if (!station || !nineCrops.some(({ id }) => id === productId)) throw new SpokenRefusal(0, '没有找到设备或套餐')
    const subscription = { stationId: station.id, productId }
    // An insert that conflicts with an existing row does nothing and returns no row, which is how
    // a repeated subscription is noticed without a query beforehand.
    const [isNew] = await db.insert(fieldPackageSubscriptions).values(subscription).onConflictDoNothing().returning()
    if (!isNew) throw new SpokenRefusal(0, '这台设备已经订阅了该套餐')
    return '订阅成功'
  }),
]

type Limits = Omit<FieldPackageStage, 'id' | 'product_name' | 'product_life'>

/**
 * The inner bounds are what suits the crop; the outer ones are where warnings begin.
 */
interface Span {
  min: number
  max: number
  warnMin: number
  warnMax: number
}

function limitsIn(ranges: { factor: string; min: number; max: number }[]): Limits {
  const limits = packageKinds.flatMap(({ reading }) => {
    const range = ranges.find(({ factor }) => factor === factors[reading])
    // A range from 0 to 0 means that nothing was set, so it is passed over like a missing one. The
    // fixed weather limits come next, and a reading with neither gets notSet for its four bounds.
    const span = range && (range.min || range.max) ? withWarning(range, scales[reading]) : weatherLimits[reading]
    const { min, max, warnMin, warnMax } = span ?? { min: notSet, max: notSet, warnMin: notSet, warnMax: notSet }
    return [
      [`sh_${reading}_min`, round(min)],
      [`sh_${reading}_max`, round(max)],
      [`warn_${reading}_min`, round(warnMin)],
      [`warn_${reading}_max`, round(warnMax)],
    ]
  })
  // The keys are built from the reading's name, which the compiler can't follow, so the cast has
  // to be kept in step with packageKinds by hand.
  return Object.fromEntries(limits) as Limits
}

/** Standards know what suits a stage; a quarter of that span beyond it, a reading is one to be warned of. */
function withWarning({ min, max }: { min: number; max: number }, scale = 1): Span {
  // For 18 to 25 the margin is 1.75, so warnings begin at 16.25 and 26.75, which round to 16.3 and
  // 26.8.
  const margin = (max - min) / 4
  // The lower warning bound stops at 0: a range of 2 to 14 has a margin of 3 and would otherwise
  // give -1. Scaling comes last, so light from 20 to 40 becomes 20000 to 40000, with warnings at
  // 15000 and 45000.
  return {
    min: min * scale,
    max: max * scale,
    warnMin: Math.max(0, min - margin) * scale,
    warnMax: (max + margin) * scale,
  }
}

/**
 * Keeps one decimal place.
 */
const round = (value: number) => Math.round(value * 10) / 10
