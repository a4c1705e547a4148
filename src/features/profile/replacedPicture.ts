import { computed, ref } from 'vue'
import { singleFlight } from '@/runtime/feedback/singleFlight'
import { choosePictures } from '@/runtime/phone/pictures'

/**
 * A picture that the user replaces. The new one shows while it is sent, and gives way to the old one when it doesn't
 * arrive.
 */
export function useReplacedPicture({
  isSure,
  send,
}: {
  /** Asks first, where there is something to ask. */
  isSure: (hasReplaced: boolean) => Promise<boolean>
  /** Gives whether the servers have it; if not, the user has been told why. */
  send: (picture: File) => Promise<boolean>
}) {
  const sending = ref<string>()
  const sent = ref<string>()

  const replace = singleFlight(async () => {
    if (!(await isSure(Boolean(sent.value)))) return
    const [picture] = await choosePictures()
    if (!picture) return
    sending.value = URL.createObjectURL(picture)
    if (await send(picture)) sent.value = sending.value
    sending.value = undefined
  })

  return {
    /** The new picture's address on the phone, if there is one. */
    replaced: computed(() => sending.value ?? sent.value),
    isSending: computed(() => Boolean(sending.value)),
    replace,
  }
}
