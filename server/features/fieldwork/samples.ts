/*
 * Gives an example request for each farm work operation, built on the demo tasks: 103 is due today
 * and still open, while 102 is signed off and so may take photos.
 */
import {
  attachFarmTaskPhotos,
  getTaskOverview,
  listTodayTasks,
  loadFarmTask,
  signOffFarmTask,
} from '../../../src/features/fieldwork/operations'
import { sample } from '../../sample'

export const samples = [
  sample(getTaskOverview, {}),
  sample(listTodayTasks, {}),
  sample(loadFarmTask, { taskid: 103 }),
  sample(signOffFarmTask, { taskid: 103 }),
  sample(attachFarmTaskPhotos, { taskId: 102, imgSrc: `/${'0a'.repeat(16)}.jpg` }),
]
