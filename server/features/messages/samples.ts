import * as asked from '../../../src/features/messages/operations'
import { sample } from '../../sample'

export const samples = [
  sample(asked.getMessageOverview, {}),
  sample(asked.listCategoryMessages, { category: '2' }),
  sample(asked.listTypeMessages, { typeid: '6', businesstag: 'tag_expert_info' }),
  sample(asked.markCategoryRead, { catagoryId: '2' }),
  sample(asked.markTypeRead, { businesstag: 'tag_plant_info' }),
]
