/*
 * Answers the app's shop operations from the database. Goods and packages are read through
 * `shared`, addresses through `own` with the asking user, and rows are renamed to the fields that
 * the app expects.
 */
import { ne } from 'drizzle-orm'
import {
  addShippingAddress,
  listShippingAddresses,
  listShopGoods,
  listShopPackages,
  sendLabelsTo,
} from '../../../src/features/shop/operations'
import { handle } from '../../handler'
import { Refusal } from '../../refusal'
import { own, shared } from '../../own'
import { shippingAddresses, shopGoods, shopPackages } from './tables'

export const handlers = [
  handle(listShopGoods, async ({ db }) => {
    // Ordered by id, so goods appear in the order they were inserted. A freight of 0 is sent as
    // 包邮, one of 12 as 12元.
    const goods = await shared(db).select().from(shopGoods).orderBy(shopGoods.id)
    return {
      list: goods.map(({ line, picture, name, price, freight, sold, stock, description }) => ({
        type: line,
        img: picture,
        name,
        price,
        freight: freight ? `${freight}元` : '包邮',
        sales_volume: sold,
        stock,
        details: description,
      })),
    }
  }),

  handle(listShopPackages, async ({ db }) => {
    // Here `img` is the small icon and the large picture goes out as `detailsImg`, whereas for
    // goods `img` is the picture itself.
    const packages = await shared(db).select().from(shopPackages).orderBy(shopPackages.id)
    return {
      list: packages.map(({ line, icon, picture, name, summary, price, description }) => ({
        type: line,
        img: icon,
        detailsImg: picture,
        setmealName: name,
        name,
        setmealDescription: summary,
        price,
        details: description,
      })),
    }
  }),

  handle(listShippingAddresses, async ({ user, db }) => {
    const addresses = await own(db, user, shippingAddresses).list().orderBy(shippingAddresses.id)
    return {
      list: addresses.map(({ id, consignee, phone, region, street, takesLabels }) => ({
        id,
        harvest_pe: consignee,
        telephone: phone,
        region,
        harvest_add: street,
        takesLabels,
      })),
    }
  }),

  handle(addShippingAddress, async ({ fields, user, form }) => {
    const { harvestPe, telephone, region, harvestAdd, postCode } = fields
    const parts = [harvestPe, telephone, region, harvestAdd, postCode]
    // Trimming serves only the check: a field of spaces is refused, but what is stored keeps its
    // spaces. 200 characters pass, 201 don't.
    if (parts.some((part) => !part.trim() || part.length > 200)) throw new Refusal(0, '地址不完整或过长')
    const address = { consignee: harvestPe, phone: telephone, region, street: harvestAdd, postCode }
    // `takesLabels` is left out, so a new address starts with false.
    await form.add(shippingAddresses, { ...address, userId: user }, { most: 100 })
    return ''
  }),

  handle(sendLabelsTo, async ({ fields, user, db }) => {
    const addresses = own(db, user, shippingAddresses)
    // Looked up first, so that both updates use the id of a row that was found.
    const { id } = await addresses.get(fields.addressId)
    // Clearing the others before setting this one leaves a single address that takes labels.
    await addresses.update(ne(shippingAddresses.id, id), { takesLabels: false })
    await addresses.update(id, { takesLabels: true })
    return ''
  }),
]
