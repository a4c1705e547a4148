/*
 * Gives an example request for each of the three project operations.
 */
import {
  getPlantingProject,
  listPlantingProjects,
  rushSubscribeProject,
} from '../../../src/features/projects/operations'
import { sample } from '../../sample'

/**
 * The first demo project, which is open after the filling and takes 5 mu or more.
 */
const richApiId = '101'

export const samples = [
  sample(listPlantingProjects, { pagetype: 't', pageIndex: 1 }),
  sample(getPlantingProject, { richApiId }),
  sample(rushSubscribeProject, { richApiId, name: '王建国', phone: '13800138000', panicarea: 5 }),
]
