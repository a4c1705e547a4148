import { reactive } from 'vue'
import { toast } from '@/runtime/feedback/toast'
import { onPageHide, onPageShow, onPageUnload, usePage } from '@/runtime/pages/events'
import { RequestFailed } from '@/runtime/phone/http'
import { storage } from '@/runtime/phone/storage'
import { refusalOf } from '@/shell/ask'
import { $getUid } from '@/shell/user'

/** What the servers have of the text, and how they get another. */
interface Servers {
  read: () => Promise<string | null | undefined>
  /** Fails when the text isn't saved. */
  save: (text: string) => Promise<unknown>
}

/** By user and name. A field outlives its page, so that its saves go one after the other even if that opens anew. */
const fields = new Map<string, ReturnType<typeof makeField>>()

const sendAll = () => Promise.all([...fields.values()].map((field) => field.send()))
window.addEventListener('online', () => void sendAll())

/**
 * A field without a save button: it is saved when the user leaves it. What couldn't be saved stays there, also when the
 * app is closed, and is sent with the next field that is saved, when the network is back or when the page opens again.
 * Where another phone has saved something else by then, that stays, and the user reads what they had typed.
 *
 *     const nickname = useSelfSavingField('nickname', { read: () => …, save: (text) => fetchResult(…, { text }) })
 *     <FormRow v-model="nickname.text" label="用户昵称" :error-message="nickname.failure" @blur="nickname.save" />
 */
export function useSelfSavingField(
  /** Tells it from all other fields of the app. */
  name: string,
  servers: Servers,
) {
  const { user } = usePage()
  const key = `unsaved_${name}_${user}`
  const field = fields.get(key) ?? makeField(key, user)
  fields.set(key, field)
  field.open(servers)
  // The user may still be in the field when its page goes, or have had to sign in again before it was saved.
  for (const happens of [onPageShow, onPageHide, onPageUnload]) happens(() => void field.save())
  return field
}

function makeField(key: string, user: string | null) {
  let servers: Servers
  const kept = storage.get(key) as { text?: string; known?: string[] }
  /** What the servers had when the phone last heard of them, and what it has tried to save since. */
  let known = kept.known ?? ['']
  let isSending = false
  /** Since the page opened; what it asked for before that is older. */
  let hasSaved = false

  /** What the user left there and the servers don't have yet. */
  let waiting = kept.text
  /** It never reaches the account of the next user. */
  const unsaved = () => (user === $getUid() ? waiting : undefined)

  /** A retry first reads what is stored, since another phone may have saved something meanwhile. */
  async function saveUnlessOutdated(text: string) {
    const found = known.length > 1 ? ((await servers.read()) ?? '') : known[0]!
    if (known.includes(found)) {
      known.push(text)
      return servers.save(text)
    }
    known = [found]
    if (field.text === text) field.text = found
    throw new RequestFailed({ statusCode: 200, data: { msg: `已在别处改过，您填的“${text}”没有保存` } })
  }

  const field = reactive({
    text: '',
    /** Stands below the field. */
    failure: '',

    open(asked: Servers) {
      servers = asked
      hasSaved = false
      Object.assign(field, { text: unsaved() ?? known[0], failure: '' })
      void field.send()
    },

    /** Takes what the servers have, unless the user has typed something else meanwhile, saved by now or not. */
    fill(text: string) {
      if (hasSaved || field.text !== known[0] || unsaved() !== undefined) return
      known = [(field.text = text)]
    },

    async save() {
      field.text = field.text.trim()
      const isChanged = field.text !== known[0] || unsaved() !== undefined
      if (isChanged && user === $getUid()) {
        waiting = field.text
        storage.set(key, { text: waiting, known: [...known, waiting] })
      }
      await sendAll()
    },

    /** Sends what is unsaved, if there is something. */
    async send() {
      if (isSending) return
      isSending = true
      try {
        for (let text = unsaved(); text !== undefined; text = unsaved()) {
          const failure = await saveUnlessOutdated(text).then(() => undefined, whyNot)
          if (!failure) {
            known = [text]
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
