import {
  editProfile,
  getUserProfile,
  listDeviceHelpTopics,
  listHelpNotices,
  loadEnterpriseProfile,
  logoutMallSeller,
  saveEnterpriseProfile,
  uploadProfileLogo,
} from '../../../src/features/profile/operations'
import { dot } from '../../pictures/samples'
import { sample } from '../../sample'
import { enterprises } from './tables'

export const samples = [
  sample(getUserProfile, {}),
  sample(editProfile, { title: '早睡早起，先看大棚' }),
  sample(uploadProfileLogo, { file: dot }),
  sample(listHelpNotices, { pageIndex: 1, title: '' }),
  sample(listDeviceHelpTopics, {}),
  sample(logoutMallSeller, { act: 'seller_logout' }),
  sample(saveEnterpriseProfile, {
    ...{ qiyeId: 101, entername: '建国家庭农场', peoplename: '王建国', phone: '05365268800' },
    ...{ farmaddress: '山东省潍坊市寿光市', fuwenben: '', product: '', farmlogo: '' },
  }),
  sample(loadEnterpriseProfile, { qiyeId: 101, uid: '', pageIndex: 1 }),
]

/** Enterprises present themselves to everybody. */
export const published = [enterprises]
