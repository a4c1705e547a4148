/*
 * Asks the server for pictures under the addresses that the app builds, and checks that known
 * names get their drawing and an unknown one the placeholder. The second test skips the server and
 * has sharp parse what the table draws.
 */
import sharp from 'sharp'
import { expect, test, vi } from 'vitest'
import { connect } from '../../tests/harness/servers'
import { cloudPicture, fullPicture, thumbnail } from '@/shell/pictures'
import { $imgAddress, $imgServer, $productImgAddress } from '@/shell/settings'
import { cropPicture } from './crops'
import { loadTable } from './table'

const reach = connect()
const camera = 'devices/camera.png'

async function show(address: string) {
  const response = await reach(address)
  expect(response.headers.get('content-type')).toBe('image/svg+xml')
  return response.text()
}

test('the app finds its pictures under every address that it writes', async () => {
  const drawing = await show(cloudPicture(camera))
  expect(drawing).toMatch(/^<svg .+<\/svg>$/)
  for (const address of [fullPicture(camera), thumbnail(camera), cloudPicture(`/${camera}`)]) {
    expect(await show(address)).toBe(drawing)
  }

  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined)
  const unknown = await show(`${$imgAddress}/nobody/drew/this.png`)
  // The server remembers a missed name, so asking twice brings the same placeholder but a single
  // warning. The spy has to stand before the first request.
  expect(await show(`${$imgAddress}/nobody/drew/this.png`)).toBe(unknown)
  expect(warn).toHaveBeenCalledOnce()
  for (const address of [
    '/static/icon/device.png',
    `${$imgAddress}/login/Mobile.png`,
    `${$imgServer}/denglu.png`,
    `${$imgAddress}/image/image_Farmers%20.png`,
    $productImgAddress + cropPicture('番茄'),
  ]) {
    expect(await show(address), address).not.toBe(unknown)
  }
  expect(warn).toHaveBeenCalledOnce()
  // Pages tell the catalogue's pictures from uploads by their longer names.
  expect(cropPicture('梨').length).toBeGreaterThan(37)
})

test('every name in the table can be drawn', async () => {
  for (const [name, draw] of await loadTable()) {
    const picture = sharp(Buffer.from(draw()))
    // A failed parse becomes a string, which can't match the object; the test then reports the
    // error together with the picture's name.
    expect(await picture.metadata().catch(String), name).toMatchObject({ format: 'svg' })
  }
})
