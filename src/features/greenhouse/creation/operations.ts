import type { ProductId } from '@/features/standards/operations'
import { personalBareOperation, personalOperation } from '@/shell/operation'

/** A greenhouse as its owner describes it. */
export interface NewGreenhouse {
  ghname: string
  /** A name in the cloud picture store. */
  ghimg: string
  ghaddress: string
  ghlng: number | ''
  ghLat: number | ''
  /** The crop's name and its id in the catalogue. */
  selectProduct: string
  selectProductId: ProductId
  /** The code of the controller for which it is made. Until that is bound, another one made for it corrects this one. */
  did?: string
}

/** Gives the new greenhouse's id. */
export const createGreenhouse = personalOperation<
  NewGreenhouse & { ghstate: 1; ghdatastate: '0'; ghisauto: 0 },
  number
>({
  server: 'iot',
  path: '/iotIndex/api',
  untimed: true,
  key: '100101',
  user: 'userId',
  method: 'POST',
  changes: 'correctable',
})

/** Finds where an address is. */
export const geocodeAddress = personalBareOperation<
  { address: string; output: 'json' },
  { result?: { location: { lng: number; lat: number } } | '' }
>({ server: 'geocoder', path: '/geocoder', untimed: true })
