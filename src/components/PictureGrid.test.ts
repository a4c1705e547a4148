/*
 * Opens the last of four pictures in the preview, then expects no picture controls once there are
 * five.
 */
import { h, ref } from 'vue'
import { expect, test } from 'vitest'
import { eventually, openPhone } from '../../tests/harness/phone'

test('the mosaic holds up to four pictures, and the preview shows them in their order', async () => {
  // A ref, so that the open page draws again when the pictures are exchanged.
  const pic = ref(['a', 'b', 'c', 'd'])
  const phone = await openPhone({
    page: async () => {
      const { default: PictureGrid } = await import('./PictureGrid.vue')
      return { default: () => h(PictureGrid, { pic: pic.value }) }
    },
  })
  await phone.tap('查看第4张图片')
  await phone.see('4 / 4')

  pic.value = ['a', 'b', 'c', 'd', 'e']
  await eventually(() => expect(phone.controls(/图片/)).toEqual([]))
})
