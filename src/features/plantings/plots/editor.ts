import { defineHandOver } from '@/runtime/pages/handOver'
import { openPage } from '@/runtime/pages/stack'
import type { Plot } from './operations'

export const editedPlot = defineHandOver<Plot>('editedPlot')

/** Without a plot, the editor adds one. */
export const openPlotEditor = (plot?: Plot) =>
  openPage('/pages/services/service/base/editor/editor', {}, plot && editedPlot.with(plot))
