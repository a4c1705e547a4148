import { dateText } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { sendMessage } from '../messages/sendMessage'
import { listDueToday } from './due'

/** What is to be done today, once a day. */
export async function remind(db: Database, user: number) {
  const plots = await listDueToday(db, user)
  if (!plots.some(({ taskList }) => taskList.some(({ task_status }) => task_status !== 1))) return
  const work = plots.map(
    ({ massif_name, taskList }) => `${massif_name}：${taskList.map(({ title }) => title).join('、')}`,
  )
  const message = { title: '今天的农事', content: work.join('\n'), about: `tasks ${dateText()}` }
  await sendMessage(db, user, { kind: 'tag_plant_info', ...message })
}
