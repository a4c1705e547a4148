import { computed, ref } from 'vue'
import { useRecord } from '@/components/record/record'
import { storage } from '@/runtime/phone/storage'
import { fetchBare } from '@/shell/ask'
import { $imgAddress } from '@/shell/settings'
import { $getUid } from '@/shell/user'
import { isCropFound } from '../cropNames'
import { loadCropCatalogue, type CropCategory, type CropGroup } from '../operations'

/** The catalogue in a page's setup: at once as the phone last saw it, then as it is now, and narrowed by a search. */
export function useCatalogue() {
  const key = `plantSelect_${$getUid()}`

  const record = useRecord<CropCategory[]>(async () => {
    const catalogue = await fetchBare(loadCropCatalogue, { uid: 1 })
    storage.set(key, catalogue)
    return catalogue.categoryList_levelThree
  })
  record.data = (storage.get(key) as { categoryList_levelThree?: CropCategory[] }).categoryList_levelThree

  const text = ref('')
  const found = computed(() => (record.data ?? []).map(pictured).filter(({ groups }) => groups.length))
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
