import { nineCrops, type NineCrop } from '@/features/standards/nineCrops'

/** In the order of their tiles. */
export const tileCrops: NineCrop[] = nineCrops.toSorted((one, other) => one.plantType - other.plantType)
