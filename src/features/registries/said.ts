import { RequestFailed } from '@/runtime/phone/http'
import { fetchBare } from '@/shell/ask'
import type { Operation } from '@/shell/operation'
import type { RegistryReply } from './operations'

/** What a registry has to say; nothing where it knows nothing. What can't be read is no answer. */
export async function said<Fields extends object, Said>(
  operation: Operation<Fields, RegistryReply<Said>>,
  fields: Fields,
): Promise<Said | undefined> {
  const { info } = await fetchBare(operation, fields)
  if (info === '') return undefined
  try {
    return (JSON.parse(info!) as Said | null) ?? undefined
  } catch {
    throw new RequestFailed()
  }
}
