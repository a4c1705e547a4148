import type { ShippingAddress } from '@/features/shop/operations'

/** Where the user can have parcels sent to, as `<AddressChooser>` lists it. */
export interface Addresses {
  list: ShippingAddress[]
  chosen: ShippingAddress | undefined
  /** Stands above the others. */
  recent?: ShippingAddress
  load: () => Promise<void>
  choose: (address: ShippingAddress) => void | Promise<void>
}
