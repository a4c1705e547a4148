import { loadPersonalProduct } from '@/features/standards/editing/operations'
import type { CropChoice } from '@/features/standards/handBacks'
import {
  findPersonalStandardsByCatalogueProduct,
  listCloudStandards,
  type ProductId,
} from '@/features/standards/operations'
import { fetchBare, fetchResult } from '@/shell/ask'

/** The standards from one source, with the product to which they belong. */
export interface Source {
  /** Missing as long as the user has no copy of the crop, or where their own crop copies none. */
  product?: ProductId
  standards: { sid: number; sname: string }[]
}

/** What a crop can be grown by: everybody's standards, and the user's own. Experts have written none yet. */
export interface StandardChoice {
  cloud: Source
  personal: Source
}

/** The catalogue's ids are shorter. */
export const isOwnProduct = (id: ProductId) => String(id).length >= 7

export async function loadStandardChoice({ product_id }: CropChoice): Promise<StandardChoice> {
  if (isOwnProduct(product_id)) {
    const own = await fetchResult(loadPersonalProduct, { productid: product_id })
    return {
      cloud: own?.ref_product_id ? await loadCloud(own.ref_product_id) : { standards: [] },
      personal: { product: product_id, standards: own?.standardList.standardList || [] },
    }
  }
  const [cloud, own] = await Promise.all([
    loadCloud(product_id),
    fetchResult(findPersonalStandardsByCatalogueProduct, { ref_productid: product_id }),
  ])
  return { cloud, personal: { product: own?.product_id, standards: own?.standardList.standardList || [] } }
}

async function loadCloud(product: ProductId): Promise<Source> {
  const { productStandard } = await fetchBare(listCloudStandards, { product_id: product })
  return { product, standards: (productStandard ?? []).map(({ standard_id: sid, name: sname }) => ({ sid, sname })) }
}
