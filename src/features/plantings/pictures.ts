import { cloudPicture, fullPicture, isUpload } from '@/shell/pictures'
import { $productImgAddress } from '@/shell/settings'
import type { CropArea, Planting } from './operations'

/** Where the picture of a planting's crop is: in the catalogue, or among the uploads of a product of the user's own. */
export const plantingPicture = ({ product_type, thumb }: Pick<Planting, 'product_type' | 'thumb'>) =>
  Number(product_type) === 1 ? $productImgAddress + thumb : fullPicture(thumb)

/** The same for a crop's area, which may carry a whole address. */
export function cropPicture({ head_url }: CropArea): string {
  if (head_url.startsWith('http')) return head_url
  return isUpload(head_url) ? cloudPicture(head_url) : $productImgAddress + head_url
}
