import { defineHandBack } from '@/runtime/pages/handBack'
import { defineHandOver } from '@/runtime/pages/handOver'
import { openPage } from '@/runtime/pages/stack'
import type { Plot } from './operations'

export const editedPlot = defineHandOver<Plot>('editedPlot')

/** The id of a plot that was added. */
export const addedPlot = defineHandBack<string>('addedPlot')

/** Without a plot, the editor adds one. */
export const openPlotEditor = (plot?: Plot) =>
  openPage('/pages/services/service/base/editor/editor', {}, plot && editedPlot.with(plot))
