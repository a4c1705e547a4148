import {
  attachFarmTaskPhotos,
  getTaskOverview,
  listTodayTasks,
  loadFarmTask,
  signOffFarmTask,
} from '../../../src/features/fieldwork/operations'
import { sample } from '../../sample'
import { farmTasks } from './tables'

export const samples = [
  sample(getTaskOverview, {}),
  sample(listTodayTasks, {}),
  sample(loadFarmTask, { taskid: 103 }),
  sample(signOffFarmTask, { taskid: 103 }),
  sample(attachFarmTaskPhotos, { taskId: 102, imgSrc: `/${'0a'.repeat(16)}.jpg` }),
]

/** Made of a crop and an operation, such as 番茄定植: articles say the same. */
export const published = [farmTasks.title]
