/*
 * Lists a user's warnings and warning settings, and saves a changed setting. Warnings reach their
 * table only when noteWarnings runs, so it is called before they are listed and before a limit
 * changes. Settings travel in the field names of limitsOf, both when they are listed and when a
 * partial change is laid over the stored values.
 */
import { desc, eq, type InferSelectModel } from 'drizzle-orm'
import {
  listFieldWarningRecords,
  listFieldWarningSettings,
  saveFieldWarningSetting,
  type FieldWarningSetting,
} from '../../../src/features/stations/operations'
import { readingKinds, type Reading } from '../../../src/features/stations/readings'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { flag, overStored, rowsBefore, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { fieldStations, fieldWarnings, fieldWarningSettings } from './tables'
import { noteWarnings } from './warnings'

const pageSize = 30

export const warningHandlers = [
  handle(listFieldWarningRecords, async ({ fields, user, db }) => {
    await noteWarnings(db, user)
    const { reading, text, raisedAt, stationId, id } = fieldWarnings
    // Stations report at the same moments, so many warnings can share a time. The id settles their
    // order, without which a row could show up on two pages or on none.
    const found = await own(db, user, fieldWarnings)
      .select(
        { reading, text, raisedAt, station: fieldStations.name },
        fields.fieldId ? eq(stationId, wholeNumber(fields.fieldId)) : undefined,
      )
      .innerJoin(fieldStations, eq(fieldStations.id, stationId))
      .orderBy(desc(raisedAt), desc(id))
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 1))
    return found.map(({ reading, text, raisedAt, station }) => ({
      create_time: dateTimeText(raisedAt),
      update_time: dateTimeText(raisedAt),
      setmeal_name: readingKinds[reading as Reading].name,
      content: text,
      deviceName: station,
    }))
  }),

  handle(listFieldWarningSettings, async ({ fields, user, db }) => {
    const whereStation = eq(fieldWarningSettings.stationId, wholeNumber(fields.fieldId))
    const settings = await own(db, user, fieldWarningSettings).list(whereStation).orderBy(fieldWarningSettings.id)
    return settings.map(asWarningSetting)
  }),

  handle(saveFieldWarningSetting, async ({ fields, user, db }) => {
    // Until now the old limits held.
    await noteWarnings(db, user)
    const mine = own(db, user, fieldWarningSettings)
    const [setting] = await mine.list(fields.id).for('update')
    if (!setting) throw new Refusal(0, '没有找到这条设置')
    // Fields arrive as text, so "0" counts as sent too. A request with a state changes the switch
    // alone, and its sense is inverted: 1 turns the warning off.
    const changed = fields.warning_state
      ? { isOn: !flag(fields.warning_state) }
      : readLimits(overStored(limitsOf(setting), fields))
    // Setting setAt anew makes raisedBy forget that a reading was already beyond its limit. Saving
    // the same values during a frost would then raise a second warning for it.
    const isAsBefore = Object.entries(changed).every(([name, value]) => setting[name as keyof typeof setting] === value)
    if (!isAsBefore) await mine.update(setting.id, { ...changed, setAt: new Date() })
    return ''
  }),
]

type Stored = InferSelectModel<typeof fieldWarningSettings>

const limitsOf = (setting: Stored) => ({
  high_low: setting.isBelow ? 1 : 0,
  warning_value: setting.limit,
  start_time: setting.from,
  end_time: setting.to,
})

function readLimits(fields: Record<keyof ReturnType<typeof limitsOf>, string>) {
  const { start_time: from, end_time: to } = fields
  const limit = wholeNumber(fields.warning_value)
  if (limit > 60) throw new Refusal(0, '数值应在0到60之间')
  // Two digits for each part make the text comparison below agree with the order of times, here
  // and in isBeyond.
  if (![from, to].every((time) => /^([01]\d|2[0-3]):[0-5]\d:[0-5]\d$/.test(time))) throw new Refusal(0, '时间有误')
  // A span cannot run past midnight, but equal times are allowed.
  if (from > to) throw new Refusal(0, '起始时间不能大于结束时间')
  return { limit, isBelow: flag(fields.high_low), from, to }
}

const asWarningSetting = (setting: Stored): FieldWarningSetting => ({
  id: setting.id,
  warning_settings_name: `${readingKinds[setting.reading as Reading].name}提醒`,
  warning_state: setting.isOn ? 0 : 1,
  ...limitsOf(setting),
})
