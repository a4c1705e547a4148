import { personalOperation } from '@/shell/operation'

const service = { server: 'app', path: '/service/api', user: 'uid' } as const

/** A piece of the user's land. */
export interface Plot {
  massif_id: string
  massif_name: string
  /** In mu. */
  massif_area: number | string
  addressIn: string
  /** Both are missing where the address was typed. */
  latitude: number | null
  longitude: number | null
  /** On how many of its mu nothing grows now. */
  free_area: number
  /** What grows on the others, each with its area, such as 番茄3亩. */
  grows: string[]
}

export const listPlots = personalOperation<object, Plot[]>({ ...service, key: '20102' })

/** The same, after a plot was changed. */
export const refreshPlots = personalOperation<object, Plot[]>({ ...service, key: '20104' })

export interface PlotFields {
  massif_name: string
  massif_area: string
  addressIn: string
  /** Empty where the address was typed. */
  latitude: number | ''
  longitude: number | ''
}

/** Changes what is sent of the plot of this id, or creates one where the id is empty. Gives its id. */
export const savePlot = personalOperation<{ massifid: string } & Partial<PlotFields>, number>({
  ...service,
  key: '20101',
  method: 'POST',
  changes: 'correctable',
})

/** What grows and grew on it stays. */
export const deletePlot = personalOperation<{ massifid: string }, string>({
  ...service,
  key: '20103',
  method: 'POST',
  changes: 'once',
})
