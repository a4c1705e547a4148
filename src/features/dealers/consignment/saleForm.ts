import { onPageShow } from '@/runtime/pages/events'
import { useKept } from '@/runtime/pages/kept'
import { fetchResult } from '@/shell/ask'
import { loadUserContactForSale, type SaleFields } from './operations'

const empty: SaleFields = {
  salecrop: '',
  salecropvalue: '',
  saleprice: 1,
  salecontacts: '',
  salephone: '',
  salespecifications: '',
}

/** What the farmer offers. How they can be reached stands there already, and stays up to date until they type it anew. */
export function useSaleForm() {
  const sale = useKept('sale', empty)
  const known = useKept('known', { salecontacts: '', salephone: '', salespecifications: '' })

  onPageShow(async () => {
    const person = (await fetchResult(loadUserContactForSale))?.getUserInfoByid
    if (!person) return
    const now = { salecontacts: person.username, salephone: person.phone, salespecifications: person.address }
    for (const name of ['salecontacts', 'salephone', 'salespecifications'] as const) {
      if (sale.value[name] === known.value[name]) sale.value[name] = now[name]
    }
    known.value = now
  })
  return sale
}
