import { getUserProfile, loadEnterpriseProfile } from '../../../src/features/profile/operations'
import { sample } from '../../sample'
import { enterprises } from './tables'

export const samples = [
  sample(getUserProfile, {}),
  sample(loadEnterpriseProfile, { qiyeId: 101, uid: '', pageIndex: 1 }),
]

/** Enterprises present themselves to everybody. */
export const published = [enterprises]
