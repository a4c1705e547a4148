import { openOperation, personalOperation } from '@/shell/operation'

const shopArea = { server: 'iot', path: '/MartApi/api', untimed: true } as const

export interface ShopGoods {
  /** The line of devices it belongs to: 0 青瞭, 1 青庐, 2 青卫, 3 青畴, 4 others. */
  type: number
  /** Pictures are paths on the image host. */
  img: string
  name: string
  /** In yuan, as it is shown. */
  price: number | string
  freight: number | string
  sales_volume: number | string
  stock: number | string
  /** HTML. */
  details: string
}

/** A service that makes more of a device. */
export interface ShopPackage {
  type: number
  /** A small picture and a large one. */
  img: string
  detailsImg: string
  setmealName: string
  /** The same, under which it is shared. */
  name: string
  setmealDescription: string
  price: number | string
  details: string
}

export const listShopGoods = openOperation<object, { list: ShopGoods[] }>({ ...shopArea, key: 90, method: 'POST' })

export const listShopPackages = openOperation<object, { list: ShopPackage[] }>({
  ...shopArea,
  key: 900,
  method: 'POST',
})

export interface ShippingAddress {
  id: number
  harvest_pe: string
  telephone: string
  /** JSON with the names of `province`, `city` and `area`. */
  region: string
  harvest_add: string
  /** Printed trace codes are sent there. */
  takesLabels: boolean
}

export const listShippingAddresses = personalOperation<object, { list: ShippingAddress[] }>({
  ...shopArea,
  key: 9001,
  user: 'userId',
})

export interface NewAddress {
  harvestPe: string
  telephone: string
  region: string
  harvestAdd: string
  postCode: string
}

export const addShippingAddress = personalOperation<NewAddress, string>({
  ...shopArea,
  key: 9002,
  user: 'userId',
  changes: 'correctable',
})

/** From now on, printed trace codes are sent to this one of the user's addresses. */
export const sendLabelsTo = personalOperation<{ addressId: number }, string>({
  ...shopArea,
  key: 9003,
  user: 'userId',
  changes: 'repeatable',
})
