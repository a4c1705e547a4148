import type { Plot } from '../plots/operations'

/** How much can still be planted on a plot: whole mu, or all that is free where that is less than one. */
export const plantableArea = ({ free_area }: Plot) => Math.floor(free_area) || free_area
