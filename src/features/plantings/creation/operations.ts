import type { ProductId } from '@/features/standards/operations'
import { openOperation, personalBareOperation } from '@/shell/operation'
import type { Plot } from '../plots/operations'

const plant = { server: 'app', path: '/plant/api' } as const

/** A crop that the user grew before. */
export interface CommonCrop {
  plant_id: ProductId
  plant_name: string
  img: string
}

/** The plots and crops to choose from for a new planting; null where the user has none. */
export const loadWizardPlotsAndCommonCrops = personalBareOperation<
  object,
  { massiflist: Plot[] | null; commonUseList: CommonCrop[] | null }
>({ ...plant, key: 602, user: 'uid' })

/** Which of the user's plantings of this product the next one will be. */
export const loadBatchSequence = openOperation<{ pid: ProductId }, number>({ ...plant, key: 60105, user: 'uid' })

export interface CreatedPlanting {
  /** Missing when the servers refused; then `msg` says why. */
  success?: true
  msg?: string
  plant_id: number
  product_id: number
  /** 1 for a crop of the catalogue, 2 for one of the user's own. */
  product_type: number
}

/** Begins a planting, with a task for every day on which its standard asks for work. */
export const createPlanting = personalBareOperation<
  {
    plant_type_id: ProductId
    plant_name: string
    plant_standard_id: number | string
    massif_id: string
    massif_name: string
    start_date: string
    /** In mu. */
    plant_count: number
    batch_name: string
    product_type: number
  },
  CreatedPlanting
>({ ...plant, key: 603, user: 'uid', changes: 'correctable' })
