import { reactive } from 'vue'
import { toast } from '@/runtime/feedback/toast'
import { onPageHide, onPageShow, onPageUnload, usePage } from '@/runtime/pages/events'
import { RequestFailed } from '@/runtime/phone/http'
import { storage } from '@/runtime/phone/storage'
import { refusalOf } from '@/shell/ask'
import { $getUid } from '@/shell/user'

/** Fails when the text isn't saved. */
type Send = (text: string) => Promise<unknown>

/** By user and name. A field outlives its page, so that its saves go one after the other even if that opens anew. */
const fields = new Map<string, ReturnType<typeof makeField>>()

const sendAll = () => Promise.all([...fields.values()].map((field) => field.send()))
window.addEventListener('online', () => void sendAll())

/**
 * A field without a save button: it is saved when the user leaves it. What couldn't be saved stays there, also when the
 * app is closed, and is sent with the next field that is saved, when the network is back or when the page opens again.
 *
 *     const nickname = useSelfSavingField('nickname', (text) => fetchResult(…, { text }))
 *     <FormRow v-model="nickname.text" label="用户昵称" :error-message="nickname.failure" @blur="nickname.save" />
 */
export function useSelfSavingField(
  /** Tells it from all other fields of the app. */
  name: string,
  send: Send,
) {
  const { user } = usePage()
  const key = `unsaved_${name}_${user}`
  const field = fields.get(key) ?? makeField(key, user)
  fields.set(key, field)
  field.open(send)
  // The user may still be in the field when its page goes, or have had to sign in again before it was saved.
  for (const happens of [onPageShow, onPageHide, onPageUnload]) happens(() => void field.save())
  return field
}

function makeField(key: string, user: string | null) {
  let sendText: Send
  /** What the servers have, as far as the phone knows. */
  let stored = ''
  let isSending = false
  /** Since the page opened; what it asked for before that is older. */
  let hasSaved = false

  /** What the user left there and the servers don't have yet. */
  let waiting = (storage.get(key) as { text?: string }).text
  /** It never reaches the account of the next user. */
  const unsaved = () => (user === $getUid() ? waiting : undefined)

  const field = reactive({
    text: '',
    /** Stands below the field. */
    failure: '',

    open(send: Send) {
      sendText = send
      hasSaved = false
      Object.assign(field, { text: unsaved() ?? stored, failure: '' })
      void field.send()
    },

    /** Takes what the servers have, unless the user has typed something else meanwhile, saved by now or not. */
    fill(text: string) {
      if (hasSaved || field.text !== stored || unsaved() !== undefined) return
      field.text = stored = text
    },

    async save() {
      const isChanged = field.text !== stored || unsaved() !== undefined
      if (isChanged && user === $getUid()) storage.set(key, { text: (waiting = field.text) })
      await sendAll()
    },

    /** Sends what is unsaved, if there is something. */
    async send() {
      if (isSending) return
      isSending = true
      try {
        for (let text = unsaved(); text !== undefined; text = unsaved()) {
          const failure = await sendText(text).then(() => undefined, whyNot)
          if (!failure) {
            stored = text
            hasSaved = true
            field.failure = ''
          }
          // The user has corrected it meanwhile.
          if (unsaved() !== text) continue
          if (!failure?.mayPass) {
            waiting = undefined
            storage.remove(key)
          }
          if (failure) {
            field.failure = failure.text
            return toast(failure.text)
          }
        }
      } finally {
        isSending = false
      }
    },
  })
  return field
}

/** What a server refuses would be refused again; what never got there, or broke on its way, wouldn't. */
function whyNot(error: unknown) {
  if (!(error instanceof RequestFailed)) throw error
  const refusal = (error.statusCode ?? 500) < 500 && refusalOf(error)
  return { text: refusal || '还没有保存，有网络时再发送', mayPass: !refusal }
}
