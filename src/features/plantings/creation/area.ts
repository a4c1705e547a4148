import type { Plot } from '../plots/operations'

/** How much of a plot can be planted: its whole mu, or all of it where it has less than one. */
export const plantableArea = ({ massif_area }: Plot) => Math.floor(Number(massif_area)) || Number(massif_area)
