import { confirm } from '@/runtime/feedback/dialog'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { usePage } from '@/runtime/pages/events'
import { useHandBack } from '@/runtime/pages/handBack'
import { useKept } from '@/runtime/pages/kept'
import { useLater } from '@/runtime/pages/later'
import { currentPage, goBack, replacePage } from '@/runtime/pages/stack'
import { $http, resultIn } from '@/shell/ask'
import { orSayWhy } from '@/shell/orSayWhy'
import { lateGreenhouse } from '../handBacks'
import { createGreenhouse, type NewGreenhouse } from '../operations'

/** Creates the greenhouse of a form: one, however often the user saves, also after a reload. */
export function useCreation() {
  const page = usePage()
  const handBack = useHandBack(lateGreenhouse, { evenLate: true })
  const later = useLater()
  const id = useKept<number>('greenhouse')

  /** Gives the greenhouse's id, or nothing when it wasn't created; then the user has been told why. */
  async function create(greenhouse: NewGreenhouse): Promise<number | undefined> {
    id.value ??= await send(greenhouse)
    if (id.value && currentPage() !== page) handBack(id.value)
    return id.value
  }

  /** Ends when the user has answered, or has left the page by themselves. */
  const offerController = (ghid: number) =>
    new Promise<void>((resolve) =>
      later(2100, async () => {
        const text = '您的大棚还没有添加设备,是否要添加设备?'
        if (await confirm({ title: '小提示', text })) {
          await replacePage('/pages/wlServices/agricultural/equipment/equipment', { id: ghid })
        } else await goBack()
        resolve()
      }),
    )

  return { id, create, offerController }
}

async function send(greenhouse: NewGreenhouse): Promise<number | undefined> {
  const fields = { ...greenhouse, ghstate: 1, ghdatastate: '0', ghisauto: 0 } as const
  const sending = whileLoading('加载中', () => $http.post(createGreenhouse, fields))
  const id = await orSayWhy(sending.then(resultIn), '网络请求失败')
  if (id) toast('添加成功', { duration: 2000 })
  return id
}
