import { dateText } from '@/shell/dates'

/** A planting is called by its crop, the day and its number among those of the crop, such as 番茄-20270101-02. */
export const batchName = (crop: string, number: number, startsOn = dateText()) =>
  [crop, startsOn.replaceAll('-', ''), String(number).padStart(2, '0')].join('-')
