import { computed, ref } from 'vue'
import { useRecord } from '@/components/record/record'
import { fetchBare } from '@/shell/ask'
import { $imgAddress } from '@/shell/settings'
import { $getUid } from '@/shell/user'
import { isCropFound } from '../cropNames'
import { loadCropCatalogue, type CropCategory, type CropGroup } from '../operations'

/** The catalogue in a page's setup: at once as the phone last saw it, then as it is now, and narrowed by a search. */
export function useCatalogue() {
  const record = useRecord(() => fetchBare(loadCropCatalogue, { uid: 1 }), { cache: `plantSelect_${$getUid()}` })

  const text = ref('')
  const found = computed(() =>
    (record.data?.categoryList_levelThree ?? []).map(pictured).filter(({ groups }) => groups.length),
  )
  const pictured = ({ name, subCategoryList }: CropCategory, place: number) => ({
    name,
    picture: `${$imgAddress}/plant/${place + 1}.png`,
    groups: subCategoryList.map(withMatches).filter(({ sub }) => sub.length),
  })
  const withMatches = ({ NAME, sub }: CropGroup) => ({
    NAME,
    sub: sub.filter((crop) => isCropFound(crop.NAME, text.value)),
  })
  return { record, text, found }
}
