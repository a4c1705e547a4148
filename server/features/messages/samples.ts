/*
 * Gives each inbox operation example fields; the last one prepares its own data first.
 */
import * as asked from '../../../src/features/messages/operations'
import { demoUser } from '../../demo'
import { sample } from '../../sample'
import { sendMessage } from './sendMessage'

export const samples = [
  sample(asked.getMessageOverview, {}),
  sample(asked.listCategoryMessages, { category: '2' }),
  sample(asked.listTypeMessages, { typeid: '6', businesstag: 'tag_expert_info' }),
  sample(asked.markCategoryRead, { catagoryId: '2' }),
  sample(asked.markTypeRead, async (db) => {
    // Leaves the demo user a fresh message of this kind, so there is an unread one to mark.
    await sendMessage(db, demoUser.id, { kind: 'tag_plant_info', title: '今天的农事', content: '浇水' })
    return { businesstag: 'tag_plant_info' }
  }),
]
