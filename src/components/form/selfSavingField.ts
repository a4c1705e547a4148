import { reactive } from 'vue'
import { toast } from '@/runtime/feedback/toast'
import { onPageUnload, usePage } from '@/runtime/pages/events'
import type { OpenPage } from '@/runtime/pages/stack'
import { RequestFailed } from '@/runtime/phone/http'
import { refusalOf } from '@/shell/ask'
import { $getUid } from '@/shell/user'

/** By page: how each of its fields is sent, if it has something to send. */
const senders = new WeakMap<OpenPage, Set<() => Promise<void>>>()

/**
 * A field without a save button: it is saved when the user leaves it. What couldn't be saved stays there, and is sent
 * with the next field that is saved on the page.
 *
 *     const nickname = useSelfSavingField(async (text) => (await fetchResult(…, { text }))?.mes === 1)
 *     <FormRow v-model="nickname.text" label="用户昵称" :error-message="nickname.failure" @blur="nickname.save" />
 */
export function useSelfSavingField(
  /** Gives whether the text is saved. */
  send: (text: string) => Promise<boolean>,
) {
  const page = usePage()
  /** What the servers have; unknown after a save that got no answer. */
  let stored: string | undefined = ''
  /** What stood there when the user left the field. */
  let left = ''
  let isSending = false
  let hasSaved = false

  const field = reactive({
    text: '',
    /** Stands below the field. */
    failure: '',
    /** Takes what the servers have, unless the user has typed something else meanwhile, saved by now or not. */
    fill(text: string) {
      if (hasSaved || field.text !== stored) return
      field.text = left = stored = text
    },
    async save() {
      left = field.text
      await Promise.all([...fields].map((sendField) => sendField()))
    },
  })

  async function sendField() {
    // What one user typed never reaches the account of the next who holds the phone.
    if (isSending || page.user !== $getUid()) return
    isSending = true
    try {
      while (left !== stored) {
        const sent = left
        const refusal = await send(sent).then((isSaved) => (isSaved ? undefined : ''), whyNot)
        if (refusal !== undefined) {
          // The user has corrected it meanwhile.
          if (left !== sent) continue
          field.failure = refusal || '没有保存，修改还在这里'
          return toast(refusal || '没有保存，请检查网络')
        }
        stored = sent
        hasSaved = true
      }
      field.failure = ''
    } finally {
      isSending = false
    }
  }

  function whyNot(error: unknown) {
    if (!(error instanceof RequestFailed)) throw error
    if (!error.response) stored = undefined
    return refusalOf(error)
  }

  const fields = senders.get(page) ?? new Set()
  senders.set(page, fields.add(sendField))
  // A field that the user is still in loses its page without being left.
  onPageUnload(() => void field.save())

  return field
}
