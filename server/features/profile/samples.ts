import { getUserProfile } from '../../../src/features/profile/operations'
import { sample } from '../../sample'

export const samples = [sample(getUserProfile, {})]
