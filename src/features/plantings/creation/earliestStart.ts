import { dateText, shanghai } from '@/shell/dates'

/**
 * The first day on which a new planting may have begun. Winter crops in greenhouses, for which the soil is prepared in
 * August, are picked until June, and may be entered at any time until then.
 */
export const earliestStart = () => dateText(shanghai().subtract(10, 'month'))
