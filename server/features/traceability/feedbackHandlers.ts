import { desc, eq } from 'drizzle-orm'
import * as asked from '../../../src/features/traceability/feedback/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { flag, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { own, shared } from '../../own'
import { admitMessage } from '../../rateLimit'
import { plantings } from '../plantings/tables'
import { traceState } from './batches'
import { readPageSettings } from './pageSettings'
import { traceMessages, traceSettings } from './tables'

const hidden = (isShown: boolean): 0 | 1 => (isShown ? 0 : 1)

/** Undefined for what wasn't sent, which leaves its column alone. */
const shown = (isHidden: string) => (isHidden ? !flag(isHidden) : undefined)

export const feedbackHandlers = [
  handle(asked.getTracePageSettings, async ({ user, db }) => {
    const { showsBrief, showsShop, takesMessages, showsContact } = await readPageSettings(db, user)
    return {
      tracecode_leaving_message_config: {
        enterprise: hidden(showsBrief),
        shop: hidden(showsShop),
        words: hidden(takesMessages),
        phone: hidden(showsContact),
      },
    }
  }),

  handle(asked.saveTracePageSettings, async ({ fields, user, db }) => {
    const chosen = {
      userId: user,
      showsBrief: shown(fields.enterprise),
      showsShop: shown(fields.shop),
      takesMessages: shown(fields.words),
      showsContact: shown(fields.phone),
    }
    await db.insert(traceSettings).values(chosen).onConflictDoUpdate({ target: traceSettings.userId, set: chosen })
    return ''
  }),

  handle(asked.listTraceMessages, async ({ user, db }) => {
    const messages = await own(db, user, traceMessages).list().orderBy(desc(traceMessages.createdAt))
    const shown = messages.map(({ text, createdAt }) => ({ time: dateTimeText(createdAt), info: text }))
    return { trace_code_leaving_messageInfo: shown }
  }),

  handle(asked.addTraceMessage, async ({ fields, address, form, db }) => {
    const text = fields.info
    await admitMessage(db, address, text)
    const [batch] = await shared(db)
      .select({ id: plantings.id, grower: plantings.userId, state: traceState })
      .from(plantings)
      .where(eq(plantings.id, wholeNumber(fields.plantinfoid)))
    const isOpen = batch?.state === 1 && (await readPageSettings(db, batch.grower)).takesMessages
    if (!isOpen) throw new Refusal(2, '这个批次现在不接受留言')
    await form.add(traceMessages, { plantingId: batch.id, text, createdAt: new Date() })
    return ''
  }),
]
