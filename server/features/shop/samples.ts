/*
 * Pairs each shop operation with example fields; the lists need none.
 */
import {
  addShippingAddress,
  listShippingAddresses,
  listShopGoods,
  listShopPackages,
  sendLabelsTo,
} from '../../../src/features/shop/operations'
import { sample } from '../../sample'

/**
 * In freshly filled demo tables, address 2 is the one without labels, so the last sample moves
 * them.
 */
export const samples = [
  sample(listShopGoods, {}),
  sample(listShopPackages, {}),
  sample(listShippingAddresses, {}),
  sample(addShippingAddress, {
    harvestPe: '王小雨',
    telephone: '13800138001',
    region: '{"province":"山东省","city":"潍坊市","area":"寿光市"}',
    harvestAdd: '圣城街道 1 号',
    postCode: '262700',
  }),
  sample(sendLabelsTo, { addressId: 2 }),
]
