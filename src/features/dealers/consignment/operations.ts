import { personalBareOperation, personalOperation } from '@/shell/operation'

const personal = { server: 'app', path: '/personal/api' } as const

/** What a farmer wants to have sold. */
export interface SaleFields {
  salecrop: string
  /** How much, in the farmer's own words; a number alone counts kilograms. */
  salecropvalue: string
  /** In yuan for a kilogram; 0 where none is asked. */
  saleprice: number
  salecontacts: string
  salephone: string
  /** Their address. */
  salespecifications: string
}

/** The same as the servers give it back. */
export interface ConsignmentSale {
  id: number
  sale_crop: string
  sale_crop_value: string
  sale_price: number
  sale_contacts: string
  sale_phone: string
  sale_specifications: string
  create_date: string
}

export const addConsignmentSale = personalOperation<SaleFields, string>({
  ...personal,
  key: 10908,
  user: 'userid',
  changes: 'correctable',
})

export const listConsignmentSales = personalOperation<object, { traceChannelSaleComeInfo: ConsignmentSale[] }>({
  ...personal,
  key: '1090801',
  user: 'userid',
})

export const updateConsignmentSale = personalOperation<SaleFields & { id: number }, string>({
  ...personal,
  key: '1090802',
  changes: 'repeatable',
})

/** "error" where it wasn't deleted. */
export const deleteConsignmentSale = personalBareOperation<{ id: number }, { success: string }>({
  ...personal,
  key: 1090803,
  changes: 'once',
})

/** The user's contact details, to fill in a form for what they sell. */
export const loadUserContactForSale = personalOperation<
  object,
  { getUserInfoByid: { phone: string; username: string; address: string } }
>({ server: 'app', path: '/service/api', key: 10909, user: 'userid' })
