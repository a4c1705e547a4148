/*
 * Serves four registers, each with a search by keyword and a lookup of one registration. Every
 * request goes through `askRegistry`, which prefers the outside service and falls back on the
 * entries built at load. Either way the client gets the same envelope, whose `info` is JSON
 * written as text. What the entries hold is reshaped only for fertilisers and for lists of
 * enterprises, after the search, so that `findRegistered` needn't know about it.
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
  type EnterpriseHit,
  type EnterpriseRegistration,
  type FertilizerRegistration,
  type RegistryReply,
} from '../../../src/features/registries/operations'
import type { OperationAddress } from '../../../src/shell/operation'
import { handle } from '../../handler'
import { askOutside } from '../../outsideServices'
import { fertilisers, type Fertiliser } from './fertilisers'
import { findRegistered, type Entry } from './find'
import { enterprises } from './firms'
import { pesticides } from './pesticides'
import { seeds } from './seeds'

/** Asks the registries' own service, or gives what our stand-in for it says. */
async function askRegistry<Said>(
  { path, key, method }: OperationAddress,
  fields: Record<string, string>,
  sayHere: () => Said | undefined,
): Promise<RegistryReply<Said>> {
  // An object can hold only one `t`, so the time has to be added to the query as a pair of its
  // own.
  const asked = { t: String(key), ...fields }
  // Even what is posted stands in the address, and behind it the time, as another `t`.
  const query = new URLSearchParams([...Object.entries(asked), ['t', String(Date.now())]])
  // A POST carries everything in its address and passes no fields, while a GET leaves it to
  // `askOutside` to send them.
  const call =
    method === 'POST' ? { path: `${path}?${query}`, method, fields: () => ({}) } : { path, fields: () => asked }
  // `sayHere` runs only when the service gave nothing. An empty list becomes the text `[]`, but
  // `JSON.stringify` gives undefined for undefined, which is why an unknown enterprise ends as an
  // empty text.
  return (await askOutside<RegistryReply<Said>>('registry', call)) ?? { info: JSON.stringify(sayHere()) ?? '' }
}

/**
 * Gives a list even for a single registration, and an empty one for an unknown id. Ids are
 * compared as texts, so 1001 must come as '1001'.
 */
const withId = <Registration extends { id: string }>(entries: Entry<Registration>[], id: string) =>
  entries.flatMap(({ registration }) => (registration.id === id ? [registration] : []))

/** Lists and registrations have form and crops in each other's place. */
const asFound = ({ form, crops, ...rest }: Fertiliser): FertilizerRegistration => ({
  ...rest,
  dosage: crops,
  corp: form,
})
/**
 * Taking form and crops out of the rest keeps them from also being sent under their own names.
 */
const asRegistered = ({ form, crops, ...rest }: Fertiliser): FertilizerRegistration => ({
  ...rest,
  dosage: form,
  corp: crops,
})

/** In lists the third row comes second. */
const asHit = ({ name, person, address, create_date }: EnterpriseRegistration): EnterpriseHit => ({
  name,
  row1: `法人：${person}`,
  row3: `成立日期：${create_date}`,
  row2: address,
})

export const handlers = [
  handle(searchSeedRegistry, ({ fields: { keyword } }) =>
    askRegistry(searchSeedRegistry, { keyword }, () => findRegistered(seeds, keyword)),
  ),
  handle(getSeedRegistration, ({ fields: { id } }) =>
    askRegistry(getSeedRegistration, { id }, () => withId(seeds, id)),
  ),

  handle(searchPesticideRegistry, ({ fields: { keyword } }) =>
    askRegistry(searchPesticideRegistry, { keyword }, () => findRegistered(pesticides, keyword)),
  ),
  handle(getPesticideRegistration, ({ fields: { id } }) =>
    askRegistry(getPesticideRegistration, { id }, () => withId(pesticides, id)),
  ),

  handle(searchFertilizerRegistry, ({ fields: { keyword } }) =>
    askRegistry(searchFertilizerRegistry, { keyword }, () => findRegistered(fertilisers, keyword).map(asFound)),
  ),
  handle(getFertilizerRegistration, ({ fields: { id } }) =>
    askRegistry(getFertilizerRegistration, { id }, () => withId(fertilisers, id).map(asRegistered)),
  ),

  handle(searchEnterpriseRegistry, ({ fields: { keyword } }) =>
    askRegistry(searchEnterpriseRegistry, { keyword }, () => findRegistered(enterprises, keyword).map(asHit)),
  ),
  handle(getEnterpriseRegistration, ({ fields: { name } }) =>
    askRegistry(getEnterpriseRegistration, { name }, () => {
      // Firms have no id, so the name must match to the letter. The reply is one object and not a
      // list, unlike the other three lookups.
      return enterprises.find(({ registration }) => registration.name === name)?.registration
    }),
  ),
]
