import { bareOperation } from '@/shell/operation'

export type Registry = 'seeds' | 'pesticides' | 'fertilisers' | 'enterprises'

/** Every value is a text for the user, as the registry has it. */
export interface SeedRegistration {
  id: string
  /** Of the variety. */
  name: string
  code: string
  /** The crop. */
  type: string
  fac_name: string
  /** Who approved it, and when. */
  sd_name: string
  sd_year: string
  transgene: string
  /** Where it suits. */
  matters: string
  yield: string
}

export interface PesticideRegistration {
  id: string
  name: string
  code: string
  fac_name: string
  fac_address: string
  fac_person: string
  fac_tel: string
  toxicity: string
  /** The first and the last day on which the registration holds. */
  sdate: string
  edate: string
  /** The formulation. */
  dosage: string
  /** How much there is of the active ingredients. */
  total: string
  tag_purpose: string
  tag_matters: string
  tag_storage: string
}

export interface FertilizerRegistration {
  id: string
  name: string
  /** What fertilisers of this kind are called. */
  sname: string
  code: string
  fac_name: string
  /** Among search results, the crops that it suits. In a registration, what it looks like. */
  dosage: string
  /** The other one of these two. */
  corp: string
  tech: string
}

export interface EnterpriseHit {
  name: string
  /** Whatever helps to tell it from others. */
  row1: string
  row2: string
  row3: string
}

export interface EnterpriseRegistration {
  type: string
  name: string
  /** Who represents it. */
  person: string
  status: string
  create_date: string
  address: string
  approval_date: string
  create_code: string
  create_org: string
}

/** What a registry has to say is JSON once more, in a text. */
export interface RegistryReply<Said> {
  info?: string
  /** Only there for the types. */
  readonly types?: Said
}

const registry = { server: 'registry', path: '/zt/api/', keyField: 't', untimed: true } as const

const search = <Found>(key: string, method: 'GET' | 'POST' = 'GET') =>
  bareOperation<{ keyword: string }, RegistryReply<Found[]>>({ ...registry, key, method })

export const searchSeedRegistry = search<SeedRegistration>('find_zz')
export const searchPesticideRegistry = search<PesticideRegistration>('find_ny')
export const searchFertilizerRegistry = search<FertilizerRegistration>('find_fl')
export const searchEnterpriseRegistry = search<EnterpriseHit>('find_qy', 'POST')

/** Only the first of what comes is the registration. */
const get = <Registration>(key: string) =>
  bareOperation<{ id: string }, RegistryReply<Registration[]>>({ ...registry, key })

export const getSeedRegistration = get<SeedRegistration>('find_zz_show')
export const getPesticideRegistration = get<PesticideRegistration>('find_ny_show')
export const getFertilizerRegistration = get<FertilizerRegistration>('find_fl_show')
export const getEnterpriseRegistration = bareOperation<{ name: string }, RegistryReply<EnterpriseRegistration>>({
  ...registry,
  key: 'find_qy_show',
})
