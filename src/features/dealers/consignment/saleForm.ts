import { onPageShow } from '@/runtime/pages/events'
import { useKept } from '@/runtime/pages/kept'
import { fetchResult } from '@/shell/ask'
import { loadUserContactForSale, type ConsignmentSale, type SaleFields } from './operations'

const empty: SaleFields = {
  salecrop: '',
  salecropvalue: '',
  saleprice: 1,
  salecontacts: '',
  salephone: '',
  salespecifications: '',
}

const fieldsOf = (sale: ConsignmentSale): SaleFields => ({
  salecrop: sale.sale_crop,
  salecropvalue: sale.sale_crop_value,
  saleprice: sale.sale_price,
  salecontacts: sale.sale_contacts,
  salephone: sale.sale_phone,
  salespecifications: sale.sale_specifications,
})

/**
 * What the farmer offers, or `stored`, which they correct. In a new offer the way to reach them stands there already, and
 * stays up to date until they type it anew.
 */
export function useSaleForm(stored?: ConsignmentSale) {
  const sale = useKept('sale', stored ? fieldsOf(stored) : empty)
  const known = useKept('known', { salecontacts: '', salephone: '', salespecifications: '' })

  onPageShow(async () => {
    const person = stored ? undefined : (await fetchResult(loadUserContactForSale))?.getUserInfoByid
    if (!person) return
    const now = { salecontacts: person.username, salephone: person.phone, salespecifications: person.address }
    for (const name of ['salecontacts', 'salephone', 'salespecifications'] as const) {
      if (sale.value[name] === known.value[name]) sale.value[name] = now[name]
    }
    known.value = now
  })
  return sale
}
