/*
 * Lists an example request for each operation on plantings, their creation and plots, using ids of
 * the demo farm. It also names the start date of plantings as a column that may be published.
 */
import {
  createPlanting,
  loadBatchSequence,
  loadWizardPlotsAndCommonCrops,
} from '../../../src/features/plantings/creation/operations'
import {
  deletePlanting,
  finishPlanting,
  listPlantings,
  loadPlantingCropCounters,
  loadPlantingSchedule,
} from '../../../src/features/plantings/operations'
import { deletePlot, listPlots, refreshPlots, savePlot } from '../../../src/features/plantings/plots/operations'
import { dateText } from '../../../src/shell/dates'
import { sample } from '../../sample'
import { plantings } from './tables'

/**
 * The number 101 means a planting in pid and plant_id, but a plot in massifid. The new planting
 * starts today, since a fixed date would in time fall out of the range that the form accepts. The
 * sample for savePlot carries an id and therefore corrects a plot instead of adding one.
 */
export const samples = [
  sample(listPlantings, {}),
  sample(finishPlanting, { pid: 101 }),
  sample(deletePlanting, { pid: 101 }),
  sample(loadPlantingSchedule, { plant_id: 101 }),
  sample(loadPlantingCropCounters, { name: '番茄', product_id: 29, product_type: '1', plant_info_id: 101 }),

  sample(loadWizardPlotsAndCommonCrops, {}),
  sample(loadBatchSequence, { pid: 29 }),
  sample(createPlanting, {
    plant_type_id: 29,
    plant_name: '番茄',
    plant_standard_id: 1006,
    product_type: 1,
    massif_id: '105',
    massif_name: '北坡苹果园',
    plant_count: 2,
    start_date: `${dateText()} 00:00:00`,
    batch_name: '',
  }),

  sample(listPlots, {}),
  sample(refreshPlots, {}),
  sample(
    savePlot,
    {
      massifid: '101',
      massif_name: '1号番茄棚',
      massif_area: '3.5',
      addressIn: '山东省寿光市洛城街道',
      latitude: 36.88,
      longitude: 118.79,
    },
    { idField: 'massifid' },
  ),
  sample(deletePlot, { massifid: '106' }),
]

/** Other things happen on the same days. */
export const published = [plantings.startsOn]
