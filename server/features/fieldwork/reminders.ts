/*
 * Keeps one message a day about open farm work. Today's and the overdue tasks are boiled down to
 * lines of text; as long as there are any, the message is sent with them, and once none are left,
 * the text of the day's message is replaced.
 */
import { and, eq } from 'drizzle-orm'
import type { PlotTasks } from '../../../src/features/fieldwork/operations'
import { dateText } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { own } from '../../own'
import { sendMessage } from '../messages/sendMessage'
import { messages } from '../messages/tables'
import { listDueToday, listOverdue } from '../plantings/due'
import { keepUp } from '../plantings/keepUp'

const kind = 'tag_plant_info'

export const prepare = keepUp

/** What is still to be done today and what was missed, in one message a day that follows what is signed off. */
export async function remind(db: Database, user: number) {
  const due = openWork(await listDueToday(db, user))
  const missed = openWork(await listOverdue(db, user))
  // The date in this key ties the message to its day, so tomorrow's work gets a message of its
  // own.
  const about = `tasks ${dateText()}`
  const content = [...due, ...(missed.length ? ['之前没做的农事', ...missed] : [])].join('\n')
  const link = '/pages/task/todayTask'
  if (content) return sendMessage(db, user, { kind, title: '今天的农事', content, link, about })
  // An update touches only a message that exists, so a user who had no work today hears nothing.
  const whereSent = and(eq(messages.kind, kind), eq(messages.about, about))!
  await own(db, user, messages).update(whereSent, { content: '今天的农事都做完了' })
}

const openWork = (plots: PlotTasks[]) =>
  plots.flatMap(({ massif_name, taskList }) => {
    // Two open tasks with the same title on a plot are named once, and a plot without open tasks
    // adds no line.
    const open = taskList.filter(({ task_status }) => task_status !== 1).map(({ title }) => title)
    return open.length ? `${massif_name}：${[...new Set(open)].join('、')}` : []
  })
