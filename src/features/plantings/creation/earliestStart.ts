import { dateText, shanghai } from '@/shell/dates'

/** The first day on which a new planting may have begun: soil is prepared for up to 45 days before a crop is planted. */
export const earliestStart = () => dateText(shanghai().subtract(2, 'month'))
