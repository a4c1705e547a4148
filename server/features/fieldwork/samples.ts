import * as library from '../../../src/features/fieldwork/library/operations'
import {
  attachFarmTaskPhotos,
  getTaskOverview,
  listTodayTasks,
  loadFarmTask,
  signOffFarmTask,
} from '../../../src/features/fieldwork/operations'
import { deletePlot, listPlots, savePlot } from '../../../src/features/fieldwork/plots/operations'
import { sample } from '../../sample'
import { findStage, findStandard } from '../standards/samples'

/** The demo farmer's strawberries. */
const productid = 1000001

export const samples = [
  sample(getTaskOverview, {}),
  sample(listTodayTasks, {}),
  sample(loadFarmTask, { taskid: 103 }),
  sample(signOffFarmTask, { taskid: 103 }),
  sample(attachFarmTaskPhotos, { taskId: 102, imgSrc: `/${'0a'.repeat(16)}.jpg` }),

  sample(listPlots, {}),
  sample(savePlot, {
    ...{ massifid: '101', massif_name: '1号番茄棚', massif_area: '3.5' },
    ...{ addressIn: '山东省寿光市洛城街道', latitude: 36.88, longitude: 118.79 },
  }),
  sample(deletePlot, { massifid: '106' }),

  sample(library.listPersonalProducts, { pageIndex: 0 }),
  sample(library.createPersonalProduct, {
    ...{ name: '红颜草莓', xname: 'Fragaria × ananassa', ke: '0', shu: '0' },
    img: `/${'0a'.repeat(16)}.jpg`,
  }),
  sample(library.deletePersonalProduct, { productid, productidTwo: productid }),
  sample(library.listProductStages, { productid }),
  sample(library.deleteStage, async (db) => ({ lifeid: await findStage(db) })),
  sample(library.listPersonalStandards, { pageIndex: 0 }),
  sample(library.deletePersonalStandard, async (db) => ({ standardid: await findStandard(db), productid })),
]
