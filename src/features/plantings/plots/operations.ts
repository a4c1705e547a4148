import type { Plot } from '@/features/standards/operations'
import { personalOperation } from '@/shell/operation'

const service = { server: 'app', path: '/service/api', user: 'uid' } as const

export const listPlots = personalOperation<object, Plot[]>({ ...service, key: '20102' })

/** Changes the plot of this id, or creates one where the id is empty. */
export const savePlot = personalOperation<
  {
    massifid: string
    massif_name: string
    massif_area: string
    addressIn: string
    /** Empty where the address was typed. */
    latitude: number | ''
    longitude: number | ''
  },
  string
>({ ...service, key: '20101', method: 'POST', changes: 'once' })

/** What grows and grew on it stays. */
export const deletePlot = personalOperation<{ massifid: string }, string>({
  ...service,
  key: '20103',
  method: 'POST',
  changes: 'once',
})
