/*
 * Answers the requests with which users edit their own crops, standards, stages and farm work, and
 * hands out the word lists that the forms choose from. Rows are reached through own(db, user,
 * table). Fields pass through helpers that return checked columns or throw a Refusal with the text
 * to show, so a bad field ends the request before its row is written. New rows go in through
 * form.add, and form.added is left out of the duplicate and quantity checks, so that a row doesn't
 * count against the form that added it. Work lies inside a stage's days, which is why changing
 * either one checks the other.
 */
import { and, eq, gt, ne } from 'drizzle-orm'
import {
  addFarmOperation,
  addStage,
  deleteFarmOperation,
  loadFarmOperation,
  loadFarmOperationDictionary,
  loadPersonalProduct,
  loadStage,
  loadStageNameDictionary,
  loadStandardOptionLists,
  saveStandardHeader,
  updateFarmOperation,
  updateStage,
} from '../../../src/features/standards/editing/operations'
import { factors } from '../../../src/features/standards/factors'
import { pictureNames } from '../../../src/shell/pictures'
import { answer, Refusal, wholeNumber, type Received } from '../../answer'
import type { Database } from '../../database'
import { own } from '../../own'
import { isUploadName } from '../../pictures/uploads'
import {
  describeOperation,
  environments,
  operationIcon,
  operationNames,
  stageNames,
  standardClasses,
} from './dictionaries'
import { orEmpty, personalStandardRecord, readLife } from './records'
import { farmOperations, products, stageRanges, stages, standards } from './tables'

/** How users change what is their own. */
export const editingAnswers = [
  answer(loadStageNameDictionary, () =>
    Object.entries(stageNames).map(([type, names]) => ({ type, list: names.map((name) => ({ name })) })),
  ),

  answer(loadFarmOperationDictionary, () =>
    Object.entries(operationNames).map(([type, operations]) => ({
      type,
      list: Object.entries(operations).map(([name, icon]) => ({ name, img: operationIcon(icon) })),
    })),
  ),

  answer(loadStandardOptionLists, () => ({
    newStandard: standardClasses.map((key) => ({ key })),
    environment: environments.map((key) => ({ key })),
  })),

  answer(loadPersonalProduct, async ({ fields, user, db }) => {
    // A crop that isn't found gives an empty answer here instead of a refusal, so find is used and
    // not get.
    const product = await own(db, user, products).find(fields.productid)
    if (!product) return ''
    const theirs = await own(db, user, standards).list(eq(standards.productId, product.id)).orderBy(standards.id)
    return {
      standardList: {
        product_id: product.id,
        show_name: product.name,
        xname: product.scientificName,
        img: product.picture,
        lifeList: await readLife(db, product.id),
        standardList: orEmpty(theirs.map(personalStandardRecord)),
      },
      ref_product_id: product.refId ?? ('' as const),
    }
  }),

  answer(saveStandardHeader, async ({ fields, user, form, db }) => {
    // All three choices are checked before anything is read from the database. The class and the
    // environment are kept as places in their lists, counted from 1.
    const header = {
      name: demand(fields.name, '请输入标准名称', 32),
      classNumber: placeIn(standardClasses, fields.type, '请选择种植标准'),
      environmentNumber: placeIn(environments, fields.envirtype, '请选择环境标准'),
    }
    // An empty sid and the word 'add' both mean a new standard. Anything else has to lead to a
    // standard of this user, or the request is refused.
    const isNew = !fields.sid || fields.sid === 'add'
    const old = isNew ? undefined : await own(db, user, standards).get(fields.sid, unknownStandard)
    // A standard that exists stays with its crop: the productid that was sent matters only for a
    // new one.
    const product = await own(db, user, products).get(old?.productId ?? fields.productid, '没有找到这个作物')
    // A name may occur once within a crop. The standard being saved is left out, or saving it
    // under its own name would be refused.
    const isTaken = and(
      eq(standards.productId, product.id),
      eq(standards.name, header.name),
      ne(standards.id, old?.id ?? form.added ?? 0),
    )
    if (await own(db, user, standards).count(isTaken)) throw new Refusal(0, '已经有这个名称的标准了')
    if (old) await own(db, user, standards).update(old.id, header)
    return (old ?? (await form.add(standards, { ...header, productId: product.id }))).id
  }),

  answer(loadStage, async ({ fields, user, db }) => {
    const stage = await own(db, user, stages).get(fields.lifeid, unknownStage)
    const ranges = await own(db, user, stageRanges).list(eq(stageRanges.stageId, stage.id))
    return {
      lname: stage.name,
      lday: stage.days,
      lsort: stage.position,
      envirList: factors.map(({ name }) => {
        // The list follows factors, not the stored rows, so a factor without a row still appears,
        // with an empty id and both bounds at 0.
        const range = ranges.find(({ factor }) => factor === name)
        return { ename: name, eid: range?.id ?? '', emin: range?.min ?? 0, emax: range?.max ?? 0 }
      }),
    }
  }),

  answer(addStage, async ({ fields, user, form, db }) => {
    const product = await own(db, user, products).get(fields.productid, '没有找到这个作物')
    // Passing form.added keeps the stage that this form already added from counting as a namesake.
    const stage = await readStage(db, user, product.id, fields, form.added)
    const { id } = await form.add(stages, { ...stage, productId: product.id })
    // Each factor gets its row first, because saveRanges only updates rows and would find none to
    // change. Rows that are there already are left alone by the conflict clause, so this step can
    // be repeated.
    const ranges = factors.map(({ name }) => ({ stageId: id, factor: name }))
    await db.insert(stageRanges).values(ranges).onConflictDoNothing()
    await saveRanges(db, user, id, fields)
    return id
  }),

  answer(updateStage, async ({ fields, user, db }) => {
    // The old length is read before the update, as the next steps compare the new one with it.
    const { id, productId, days } = await own(db, user, stages).get(fields.lifeid, unknownStage)
    const stage = await readStage(db, user, productId, fields, id)
    // Only a shorter stage can cut work off: going from 30 days to 20 is checked, going from 20 to
    // 30 is not. The check has to come before the update, so that a refusal precedes the write.
    if (stage.days < days) await refuseToCutOff(db, user, id, stage.days)
    await own(db, user, stages).update(id, stage)
    await saveRanges(db, user, id, fields)
    return id
  }),

  answer(addFarmOperation, async ({ fields, user, form, db }) => {
    const standard = await own(db, user, standards).get(fields.standardid, unknownStandard)
    // The stage must belong to the standard's own crop. Being the user's isn't enough, or a
    // standard could hold work in a stage of another crop.
    const isItsStage = and(eq(stages.id, wholeNumber(fields.lifeid)), eq(stages.productId, standard.productId))
    const stage = await own(db, user, stages).get(isItsStage, unknownStage)
    const work = readOperation(fields, stage)
    // With 99 other operations this one still fits and makes 100; with 100 others it is refused.
    const isOther = and(eq(farmOperations.standardId, standard.id), ne(farmOperations.id, form.added ?? 0))
    if ((await own(db, user, farmOperations).count(isOther)) >= mostOperations) {
      throw new Refusal(0, `一个标准最多${mostOperations}项农事`)
    }
    const added = await form.add(farmOperations, { ...work, standardId: standard.id, stageId: stage.id })
    return added.id
  }),

  answer(loadFarmOperation, async ({ fields, user, db }) => {
    const operation = await own(db, user, farmOperations).get(fields.rid, unknownOperation)
    return {
      type: operation.category,
      opion: operation.name,
      cycle: operation.cycle,
      START: operation.startDay,
      END: operation.endDay,
      hours: operation.hours,
      thumb: operation.photos,
      machine: operation.machine,
      trp: operation.inputs,
      ask: operation.requirement,
    }
  }),

  answer(updateFarmOperation, async ({ fields, user, db }) => {
    // The stored requirement goes along to readOperation, which lets it through unchanged even
    // where it is longer than users may write.
    const { id, stageId, requirement } = await own(db, user, farmOperations).get(fields.rid, unknownOperation)
    // The stage comes from the stored row and the update doesn't write it, so an edit can't move
    // work to another stage.
    const stage = await own(db, user, stages).get(stageId, unknownStage)
    await own(db, user, farmOperations).update(id, readOperation(fields, stage, requirement))
    return ''
  }),

  answer(deleteFarmOperation, async ({ fields, user, db }) => {
    // The removed rows come back, and an empty list means that nothing matched.
    const removed = await own(db, user, farmOperations).remove(fields.rid)
    if (!removed.length) throw new Refusal(0, unknownOperation)
    return ''
  }),
]

/**
 * These constants stand below the list that uses them. That works because the answers read them
 * when a request comes in, after the module has loaded.
 */
const unknownStandard = '没有找到这个种植标准'
const unknownStage = '没有找到这个周期'
const unknownOperation = '没有找到这个农事操作'

/** Far more than any crop asks for; a planting's schedule is made from them while everybody else waits. */
const mostOperations = 100
/**
 * In days: 1000 is accepted, 1001 is refused.
 */
const longestStage = 1000

/**
 * Text of nothing but spaces counts as missing. The rest is trimmed before it is measured, so
 * spaces around a name neither count nor get stored.
 */
function demand(text: string, missing: string, most: number): string {
  if (!text.trim()) throw new Refusal(0, missing)
  return limit(text.trim(), '名称', most)
}

/**
 * Spreading the string counts code points, so an emoji such as 🌱 counts as one where length would
 * say two. The text comes back as it was, untrimmed.
 */
function limit(text: string, label: string, most: number): string {
  if ([...text].length > most) throw new Refusal(0, `${label}最多${most}个字`)
  return text
}

/**
 * Gives the place counted from 1: the first entry is 1, and a missing one is -1 + 1 = 0, which is
 * refused. These places are stored, so reordering a list would change what existing rows mean.
 */
function placeIn(list: string[], text: string, missing: string): number {
  const place = list.indexOf(text) + 1
  if (!place) throw new Refusal(0, missing)
  return place
}

function readNumber(text: string, label: string, isWhole = true): number {
  // Number('') is 0, so empty text is turned into NaN by hand to keep a blank field from passing
  // as zero.
  const number = text.trim() ? Number(text) : NaN
  // The range test is negated as a whole because NaN fails every comparison and so ends up
  // refused. 0 and 999999 pass, 1000000 doesn't, and 2.5 passes only where isWhole is false.
  if (!(number >= 0 && number < 1_000_000) || (isWhole && !Number.isInteger(number))) {
    throw new Refusal(0, `${label}请填${isWhole ? '整数' : '数字'}`)
  }
  return number
}

/**
 * Checks a stage's name, length and order and returns them as columns, without writing anything.
 * The id names the stage to leave out of the search for namesakes, and stays 0 where there is none
 * yet.
 */
async function readStage(
  db: Database,
  user: number,
  productId: number,
  fields: Received<Record<'name' | 'day' | 'sort', string>>,
  id = 0,
) {
  const name = demand(fields.name, '请输入周期名称', 10)
  const days = readNumber(fields.day, '周期天数')
  if (days > longestStage) throw new Refusal(0, `一个周期最多${longestStage}天`)
  // Names are compared within one crop, so two crops may each have a stage of the same name.
  const isTaken = and(eq(stages.productId, productId), eq(stages.name, name), ne(stages.id, id))
  if (await own(db, user, stages).count(isTaken)) throw new Refusal(0, '已经有这个名称的周期了')
  return { name, days, position: readNumber(fields.sort, '周期顺序') }
}

/** Work that a standard has on a later day would fall into the next stage. */
async function refuseToCutOff(db: Database, user: number, stageId: number, days: number) {
  // Work may end on the stage's last day: with a new length of 20, work up to day 20 stays and
  // work up to day 21 is in the way.
  const isLater = and(eq(farmOperations.stageId, stageId), gt(farmOperations.endDay, days))
  // Stages belong to a crop and several standards can place work in the same one, so the join
  // fetches each standard's name to tell the user where to look.
  const later = await own(db, user, farmOperations)
    .select({ work: farmOperations.name, endDay: farmOperations.endDay, standard: standards.name }, isLater, 3)
    .innerJoin(standards, eq(standards.id, farmOperations.standardId))
    .orderBy(farmOperations.id)
  if (!later.length) return
  const names = later.map(({ work, endDay, standard }) => `${standard}的${work}（到第${endDay}天）`)
  throw new Refusal(0, `${days}天放不下这些农事，请先修改：${names.join('、')}`)
}

/** A bound that arrives empty, or not at all, stays as it was. */
async function saveRanges(db: Database, user: number, stageId: number, fields: Received<Record<string, string>>) {
  for (const { name, field } of factors) {
    // A factor's lower bound arrives under its field name, the upper one under the same name with
    // a 2 after it.
    const bounds = { min: fields[field]!, max: fields[`${field}2`]! }
    // Missing and empty bounds drop out here. The text '0' isn't empty, so a bound can still be
    // set to zero. If only the upper bound was sent, values holds max alone and the stored min
    // isn't touched.
    const sent = Object.entries(bounds).filter(([, text]) => text)
    const values = Object.fromEntries(sent.map(([bound, text]) => [bound, readNumber(text, name, false)]))
    const isIt = and(eq(stageRanges.stageId, stageId), eq(stageRanges.factor, name))!
    // With neither bound sent there is nothing to write, so the row is skipped.
    if (sent.length) await own(db, user, stageRanges).update(isIt, values)
  }
}

type ReceivedOperation = Received<
  Record<'type' | 'opion' | 'start' | 'end' | 'cycle' | 'hours' | 'machine' | 'trp' | 'ask' | 'thumb', string>
>

/** A requirement that was copied from everybody's standard may be longer than what users write, and stays. */
function readOperation(fields: ReceivedOperation, stage: typeof stages.$inferSelect, oldRequirement = '') {
  // The name has to be one that the dictionary knows, since the icon and the fallback category are
  // taken from there.
  const described = describeOperation(fields.opion)
  if (!described) throw new Refusal(0, '请从列表中选择农事操作')
  const photos = pictureNames(fields.thumb)
  // An empty list passes this test, so photos are optional.
  if (!photos.every(isPicture)) throw new Refusal(0, '图片有误，请重新上传')
  const [startDay, endDay] = [readNumber(fields.start, '开始天数'), readNumber(fields.end, '结束天数')]
  // readNumber lets 0 through, but days within a stage count from 1. Together these three checks
  // keep 1 <= startDay <= endDay <= stage.days: in a stage of 30 days, 28 to 30 fits and 28 to 31
  // doesn't.
  if (startDay < 1) throw new Refusal(0, '开始天数从第1天算起')
  if (endDay < startDay) throw new Refusal(0, '结束天数不能早于开始天数')
  if (endDay > stage.days) throw new Refusal(0, `${stage.name}只有${stage.days}天`)
  // A type that isn't a known category gives way to the operation's own. Blank machine and inputs
  // are stored as 无. The requirement is measured only if it differs from the old one, and the icon
  // takes the place of missing photos.
  return {
    name: fields.opion,
    icon: described.icon,
    category: fields.type in operationNames ? fields.type : described.category,
    startDay,
    endDay,
    cycle: readNumber(fields.cycle, '农事周期'),
    hours: readNumber(fields.hours, '操作工时', false),
    machine: limit(fields.machine.trim(), '农机', 50) || '无',
    inputs: limit(fields.trp.trim(), '投入品', 50) || '无',
    requirement: fields.ask === oldRequirement ? oldRequirement : limit(fields.ask, '农事要求', 50),
    photos: photos.join(',') || described.icon,
  }
}

/** The operation's icon serves where nobody has taken a photo. */
const isPicture = (name: string) => isUploadName(name) || /^\/task\/[a-z]+\.png$/.test(name)
