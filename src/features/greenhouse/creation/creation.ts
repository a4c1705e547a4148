import { confirm, tellUser } from '@/runtime/feedback/dialog'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { usePage } from '@/runtime/pages/events'
import { useHandBack } from '@/runtime/pages/handBack'
import { useKept } from '@/runtime/pages/kept'
import { useLater } from '@/runtime/pages/later'
import { currentPage } from '@/runtime/pages/openPages'
import { goBack, replacePage } from '@/runtime/pages/stack'
import { RequestFailed } from '@/runtime/phone/http'
import { $http, refusalOf, resultIn } from '@/shell/ask'
import { orSayWhy } from '@/shell/orSayWhy'
import { useIdempotencyKey, type IdempotencyKey } from '@/shell/idempotencyKey'
import { bindController, fetchController, noAnswer } from '../binding/controller'
import { lateGreenhouse } from '../list/handBacks'
import { createGreenhouse, type NewGreenhouse } from './operations'

export const unbound = '大棚已创建，设备没有绑定'

/**
 * Creates the greenhouse of a form, for the controller with this code if there is one already. One that waits for it isn't
 * created again.
 */
export function useCreation(deviceId = '', waiting?: number) {
  const page = usePage()
  const handBack = useHandBack(lateGreenhouse, { evenLate: true })
  const later = useLater()
  const id = useKept<number | undefined>('greenhouse', waiting)
  const idempotencyKey = useIdempotencyKey()

  /** One greenhouse, however often the user saves, also after a reload; what is still missing is done again. */
  async function create(greenhouse: NewGreenhouse) {
    if (id.value && !deviceId) return openBinding(id.value)
    id.value ??= await send(greenhouse, idempotencyKey)
    if (!id.value) return
    const goOn = deviceId ? await bind(id.value) : offerController
    if (currentPage() !== page) handBack()
    else await goOn?.(id.value)
  }

  /** Gives what comes next; nothing where the user can try again. */
  async function bind(ghid: number) {
    let withoutAnswer = '第三方接口连接失败,请检查网络设置'
    try {
      await whileLoading('绑定设备', async () => {
        const registration = await fetchController(deviceId)
        withoutAnswer = noAnswer
        await bindController(registration, ghid)
      })
      toast('设备添加成功')
      return () => after(1000, goBack)
    } catch (failure) {
      const why = refusalOf(failure)
      // Where the servers had nothing against the device, saving again tries again.
      if (!(failure instanceof RequestFailed) || failure.statusCode !== 200) return toast(why || withoutAnswer)
      await tellUser(why, unbound)
      return openBinding
    }
  }

  const offerController = (ghid: number) =>
    after(2100, async () => {
      const text = '您的大棚还没有添加设备,是否要添加设备?'
      await ((await confirm({ title: '小提示', text })) ? openBinding(ghid) : goBack())
    })

  /** Ends when that is done. Until then, or until the user leaves by themselves, there is nothing more to save. */
  const after = (wait: number, act: () => Promise<unknown>) =>
    new Promise((resolve) => later(wait, () => act().then(resolve)))

  return { id, create }
}

const openBinding = (id: number) => replacePage('/pages/wlServices/agricultural/equipment/equipment', { id })

async function send(greenhouse: NewGreenhouse, idempotencyKey: IdempotencyKey): Promise<number | undefined> {
  const fields = { ...greenhouse, ghstate: 1, ghdatastate: '0', ghisauto: 0 } as const
  const sending = whileLoading('加载中', () => $http.post(createGreenhouse, fields, idempotencyKey))
  const id = await orSayWhy(sending.then(resultIn), '网络请求失败')
  if (id) toast('添加成功', { duration: 2000 })
  return id
}
