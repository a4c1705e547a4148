import { confirm, tellUser } from '@/runtime/feedback/dialog'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { usePage } from '@/runtime/pages/events'
import { useHandBack } from '@/runtime/pages/handBack'
import { useKept } from '@/runtime/pages/kept'
import { useLater } from '@/runtime/pages/later'
import { currentPage, goBack, replacePage } from '@/runtime/pages/stack'
import { RequestFailed } from '@/runtime/phone/http'
import { $http, refusalOf, resultIn } from '@/shell/ask'
import { orSayWhy } from '@/shell/orSayWhy'
import { bindController, fetchController, noAnswer } from '../binding/controller'
import { lateGreenhouse } from '../handBacks'
import { createGreenhouse, type NewGreenhouse } from '../operations'

/** Creates the greenhouse of a form, for the controller with this code if there is one already. */
export function useCreation(deviceId = '') {
  const page = usePage()
  const handBack = useHandBack(lateGreenhouse, { evenLate: true })
  const later = useLater()
  const id = useKept<number>('greenhouse')

  /** One greenhouse, however often the user saves, also after a reload; what is still missing is done again. */
  async function create(greenhouse: NewGreenhouse) {
    id.value ??= await send(greenhouse)
    if (!id.value) return
    if (deviceId) await bind(id.value)
    if (currentPage() !== page) handBack(id.value)
    else if (!deviceId) await offerController(id.value)
  }

  async function bind(ghid: number) {
    let withoutAnswer = '第三方接口连接失败,请检查网络设置'
    try {
      await whileLoading('绑定设备', async () => {
        const registration = await fetchController(deviceId)
        withoutAnswer = noAnswer
        await bindController(registration, ghid)
      })
      toast('设备添加成功')
      later(1000, goBack)
    } catch (failure) {
      const why = refusalOf(failure)
      // Where the servers had nothing against the device, saving again tries again.
      if (!(failure instanceof RequestFailed) || failure.statusCode !== 200) return toast(why || withoutAnswer)
      await tellUser(why, '大棚已创建，设备没有绑定')
      later(0, () => openBinding(ghid))
    }
  }

  /** Ends when the user has answered, or has left the page by themselves. */
  const offerController = (ghid: number) =>
    new Promise<void>((resolve) =>
      later(2100, async () => {
        const text = '您的大棚还没有添加设备,是否要添加设备?'
        await ((await confirm({ title: '小提示', text })) ? openBinding(ghid) : goBack())
        resolve()
      }),
    )

  return { id, create }
}

const openBinding = (id: number) => replacePage('/pages/wlServices/agricultural/equipment/equipment', { id })

async function send(greenhouse: NewGreenhouse): Promise<number | undefined> {
  const fields = { ...greenhouse, ghstate: 1, ghdatastate: '0', ghisauto: 0 } as const
  const sending = whileLoading('加载中', () => $http.post(createGreenhouse, fields))
  const id = await orSayWhy(sending.then(resultIn), '网络请求失败')
  if (id) toast('添加成功', { duration: 2000 })
  return id
}
