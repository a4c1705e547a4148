/*
 * Lets users keep a list of goods that they want to have sold, and gives the contact details they
 * have on record. Adding and changing both pass through readSale, which turns the received fields
 * into column values or refuses them with a message. Listing, changing and deleting go through own
 * with the user who asks.
 */
import { desc, eq } from 'drizzle-orm'
import * as asked from '../../../src/features/dealers/consignment/operations'
import { isPhoneNumber } from '../../../src/features/login/phoneNumber'
import { dateTimeText } from '../../../src/shell/dates'
import { handle, type Received } from '../../handler'
import { limited, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { readPerson } from '../../person'
import { readNumber } from '../standards/fields'
import { consignments } from './tables'

/** What farmers want to have sold. */
export const consignmentHandlers = [
  handle(asked.addConsignmentSale, async ({ fields, user, form }) => {
    const sale = { ...readSale(fields), userId: user, createdAt: new Date() }
    await form.recognise(consignments, sale)
    await form.add(consignments, sale)
    return ''
  }),

  handle(asked.listConsignmentSales, async ({ user, db }) => {
    const sales = await own(db, user, consignments).list().orderBy(desc(consignments.createdAt))
    return {
      traceChannelSaleComeInfo: sales.map((sale) => ({
        id: sale.id,
        sale_crop: sale.goods,
        sale_crop_value: sale.quantity,
        sale_price: sale.price,
        sale_contacts: sale.contact,
        sale_phone: sale.phone,
        sale_specifications: sale.address,
        create_date: dateTimeText(sale.createdAt),
      })),
    }
  }),

  handle(asked.updateConsignmentSale, async ({ fields, user, db }) => {
    // readSale gives neither owner nor date, so a change leaves userId and createdAt as they were.
    await own(db, user, consignments).update(fields.id, readSale(fields))
    return ''
  }),

  handle(asked.deleteConsignmentSale, async ({ fields, user, db }) => {
    // remove gives the rows that went, so an id that matches none is answered with 'error' and not
    // with a refusal.
    const gone = await own(db, user, consignments).remove(eq(consignments.id, wholeNumber(fields.id)))
    return { success: gone.length ? 'ok' : 'error' }
  }),

  handle(asked.loadUserContactForSale, async ({ user, db }) => {
    const { name, phone, farmAddress } = await readPerson(db, user)
    return { getUserInfoByid: { phone, username: name, address: farmAddress } }
  }),
]

/**
 * Goods, contact and address must be there; the checks run in this order, and the first that fails
 * decides the message.
 */
function readSale(fields: Received<asked.SaleFields>) {
  // An empty saleprice is read as '0', so a missing price does not stop the sale.
  const sale = {
    goods: limited(fields.salecrop, 32),
    quantity: limited(fields.salecropvalue, 32),
    price: readNumber(fields.saleprice || '0', '价格', false),
    contact: limited(fields.salecontacts, 32),
    phone: limited(fields.salephone, 32),
    address: limited(fields.salespecifications, 32),
  }
  if (!sale.goods) throw new Refusal(0, '请输入商品名称')
  if (!sale.contact) throw new Refusal(0, '请输入联系人')
  // The phone may be left empty; one that is given has to pass isPhoneNumber.
  if (sale.phone && !isPhoneNumber(sale.phone)) throw new Refusal(0, '电话号码不对，请检查')
  if (!sale.address) throw new Refusal(0, '请输入联系地址')
  return sale
}
