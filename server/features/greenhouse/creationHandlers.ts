/*
 * Answers two requests: one stores a new greenhouse for the asking user, the other turns an
 * address into coordinates. Creation cleans and shortens each field first, then looks for a
 * greenhouse that already waits for the scanned controller, and hands everything to the form,
 * whose id goes back to the phone.
 */
import { eq } from 'drizzle-orm'
import { deviceCode } from '../../../src/features/devices/deviceCode'
import { createGreenhouse, geocodeAddress } from '../../../src/features/greenhouse/creation/operations'
import { cropNamed } from '../../../src/features/standards/cropNames'
import { handle } from '../../handler'
import { degrees, limited } from '../../fields'
import { SpokenRefusal } from '../../refusal'
import { askOutside } from '../../outsideServices'
import { own } from '../../own'
import { findRegion } from '../../phone/regions'
import { greenhouses } from './tables'

export const creationHandlers = [
  handle(createGreenhouse, async ({ fields, user, form, db }) => {
    const name = limited(fields.ghname, 15)
    const crop = cropNamed(fields.selectProduct).slice(0, 30)
    if (!name) throw new SpokenRefusal(0, '请输入大棚名称')
    if (!crop) throw new SpokenRefusal(0, '请选择大棚种植品种')
    const address = limited(fields.ghaddress, 200)
    const [longitude, latitude] = [degrees(fields.ghlng), degrees(fields.ghLat)]
    // Coordinates are stored as a pair or not at all: if either one is 0 or missing, both become
    // null.
    const position = longitude && latitude ? { longitude, latitude } : { longitude: null, latitude: null }
    const picture = fields.ghimg.slice(0, 100)
    const awaitedController = deviceCode(fields.did).slice(0, 30) || null
    // After a failed binding, a second scan of the controller changes the greenhouse that already waits for it.
    const whereWaiting = eq(greenhouses.awaitedController, awaitedController ?? '')
    // The search runs only while the form holds no id yet; one that is already there is kept.
    form.added ??= (await own(db, user, greenhouses).find(whereWaiting))?.id
    const greenhouse = { name, crop, picture, address, ...position, awaitedController }
    const created = await form.add(greenhouses, { userId: user, ...greenhouse }, { most: 500 })
    return created.id
  }),

  handle(geocodeAddress, async ({ fields: { address } }) => {
    const call = { path: '/geocoder', fields: () => ({ address, output: 'json' }) }
    const region = findRegion(address)
    const found = region
      ? { result: { location: { lng: region.longitude, lat: region.latitude } } }
      : { result: '' as const }
    // The region's own coordinates serve only when the outside service gives null or undefined.
    return (await askOutside('geocoder', call)) ?? found
  }),
]
