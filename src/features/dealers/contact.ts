import type { Dealer } from './operations'

export const hasPhone = ({ contactPhone }: Dealer) => !['', '暂无'].includes(contactPhone)

/** What lists say of a dealer whose contacts cost beans. */
export const masked = ({ contactPhone, companyAddress = '' }: Dealer) => ({
  contactPhone: `${contactPhone.slice(0, 7)}****`,
  companyAddress: `${companyAddress.slice(0, -6)}******`,
})
