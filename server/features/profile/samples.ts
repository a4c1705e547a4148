/*
 * Lists an example request for operations of the profile feature, and what of the database is
 * published. The examples lean on the demo data: enterprise 101 must exist and belong to the demo
 * user, or saving and loading it would find nothing.
 */
import {
  editProfile,
  getEnterpriseStoreId,
  getEnterpriseStoreIdFromMyplant,
  getMyMall,
  getUserProfile,
  listEnterpriseStandards,
  loadEnterpriseProfile,
  logoutMallSeller,
  saveEnterpriseProfile,
  uploadProfileLogo,
} from '../../../src/features/profile/operations'
import { demoUser } from '../../demo'
import { dot } from '../../pictures/samples'
import { sample } from '../../sample'
import { products, standards } from '../standards/tables'
import { enterprises, farmGoods } from './tables'

/**
 * User ids are sent as text but `qiyeId` as a number, as the operations take them. The enterprise
 * is saved with all four required texts filled in; brief, products and logo may be empty.
 */
export const samples = [
  sample(getUserProfile, {}),
  sample(editProfile, { title: '早睡早起，先看大棚' }),
  sample(uploadProfileLogo, { file: dot }),
  sample(logoutMallSeller, { act: 'seller_logout' }),
  sample(
    saveEnterpriseProfile,
    {
      qiyeId: 101,
      entername: '建国家庭农场',
      peoplename: '王建国',
      phone: '05365268800',
      farmaddress: '山东省潍坊市寿光市',
      fuwenben: '',
      product: '',
      farmlogo: '',
    },
    { idField: 'qiyeId' },
  ),
  sample(getMyMall, {}),
  sample(listEnterpriseStandards, { uid: String(demoUser.id) }),
  sample(getEnterpriseStoreId, { uid: String(demoUser.id), phone: '' }),
  sample(getEnterpriseStoreIdFromMyplant, { uid: String(demoUser.id), phone: '' }),
  sample(loadEnterpriseProfile, { qiyeId: 101, uid: '', pageIndex: 1 }),
]

/** Enterprises present themselves to everybody, and how they grow what they sell. */
export const published = [enterprises, farmGoods, standards.name, products.name, products.picture]
