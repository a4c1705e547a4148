/*
 * Gives one example request for each of the seven operations imported here. Devices and
 * greenhouses come from the demo module's constants, so the requests keep matching the demo data
 * when its codes or ids change.
 */
import {
  bindFertigationMachine,
  bindGreenhouseController,
  createGreenhouse,
  fetchControllerRegistration,
  geocodeAddress,
  listGreenhouses,
  listGreenhousesLegacy,
} from '../../../src/features/greenhouse-setup/operations'
import { sample } from '../../sample'
import { demoGreenhouses, sampleControllers, sampleFertigationMachine } from '../greenhouse/demo'

/**
 * The controller to bind is a free one, since a taken one could be refused; the lookup can use a
 * taken one, as it changes nothing.
 */
export const samples = [
  sample(listGreenhouses, {}),
  sample(listGreenhousesLegacy, {}),
  sample(fetchControllerRegistration, { file: `${sampleControllers.taken}.json` }),
  sample(createGreenhouse, {
    ...{ ghname: '4号辣椒棚', ghimg: 'greenhouse/new.png', selectProduct: '辣椒', selectProductId: 30 },
    ...{ ghaddress: '山东省潍坊市寿光市洛城街道', ghlng: 118.8, ghLat: 36.9 },
    ...{ ghstate: 1, ghdatastate: '0', ghisauto: 0 },
  }),
  sample(bindGreenhouseController, { did: sampleControllers.free[0]!, ghid: demoGreenhouses.seedlings }),
  sample(bindFertigationMachine, {
    ...{ device_id: sampleFertigationMachine, greenhouse_id: String(demoGreenhouses.tomatoes) },
    ...{ url_config: '', equipment_name: '番茄棚水肥机' },
  }),
  sample(geocodeAddress, { address: '山东省潍坊市寿光市', output: 'json' }, { isAlike: true }),
]
