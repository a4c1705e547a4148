import { listUserCircles, listUserQuestions, listUserSupplyDemand } from '../../../src/features/community/operations'
import { demoUser } from '../../demo'
import { sample } from '../../sample'

const timeline = { userId: String(demoUser.id), pageIndex: 0 }

export const samples = [
  sample(listUserCircles, timeline),
  sample(listUserQuestions, timeline),
  sample(listUserSupplyDemand, timeline),
]
