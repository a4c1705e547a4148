import type { Plot } from '../plots/operations'

/** How much of a plot a planting takes unless the farmer says otherwise: what is free, or all of it between other crops. */
export const usualArea = ({ free_area, massif_area }: Plot) => free_area || Number(massif_area)

/** How far one step of the thumb goes, in mu: fine on a greenhouse, coarse on an orchard. */
export const stepOn = (area: number) => [0.1, 0.5, 1].find((step) => area / step <= 40) ?? Math.ceil(area / 40)
