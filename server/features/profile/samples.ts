import {
  editProfile,
  getUserProfile,
  listDeviceHelpTopics,
  listHelpNotices,
  loadEnterpriseProfile,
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
  sample(loadEnterpriseProfile, { qiyeId: 101, uid: '', pageIndex: 1 }),
]

/** Enterprises present themselves to everybody. */
export const published = [enterprises]
