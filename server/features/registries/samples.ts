/*
 * Gives one example request for each of the eight registry operations, with a keyword or key to
 * look up.
 */
import {
  getEnterpriseRegistration,
  getFertilizerRegistration,
  getPesticideRegistration,
  getSeedRegistration,
  searchEnterpriseRegistry,
  searchFertilizerRegistry,
  searchPesticideRegistry,
  searchSeedRegistry,
} from '../../../src/features/registries/operations'
import { sample } from '../../sample'

/**
 * 1001 and 2001 are the ids of the first seed and the first pesticide, so they must follow if that
 * counting changes.
 */
export const samples = [
  sample(searchSeedRegistry, { keyword: '番茄' }),
  sample(searchPesticideRegistry, { keyword: '75%百菌清可湿性粉剂' }),
  sample(searchFertilizerRegistry, { keyword: '水溶肥' }),
  sample(searchEnterpriseRegistry, { keyword: '寿光' }),
  sample(getSeedRegistration, { id: '1001' }),
  sample(getPesticideRegistration, { id: '2001' }),
  sample(getFertilizerRegistration, { id: '3001' }),
  sample(getEnterpriseRegistration, { name: '寿光畦丰种业有限公司' }),
]
