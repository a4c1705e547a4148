import type { Dealer } from './operations'

export const hasPhone = ({ contactPhone }: Pick<Dealer, 'contactPhone'>) => !['', '暂无'].includes(contactPhone)

/** What lists say of a dealer whose contacts cost beans. */
export const masked = ({ companyAddress = '', ...dealer }: Dealer) => ({
  contactPhone: hasPhone(dealer) ? `${dealer.contactPhone.slice(0, 7)}****` : '没有电话',
  companyAddress: `${companyAddress.slice(0, -6)}******`,
})
