import { subscribeProductQuotes } from '@/features/market/operations'
import { toast } from '@/runtime/feedback/toast'
import { useHandBack } from '@/runtime/pages/handBack'
import { useLater } from '@/runtime/pages/later'
import { goBack, openPage, replacePage } from '@/runtime/pages/stack'
import { fetchResult } from '@/shell/ask'
import { asUser } from '@/shell/asUser'
import { waitFor } from '@/shell/orSayWhy'
import { useIdempotencyKey } from '@/shell/idempotencyKey'
import { nextBatchName } from '@/features/plantings/creation/nextBatchName'
import { chooseProduct, copiedProduct, subscribedQuotes } from '../handBacks'
import { copyCatalogueProduct, type Crop } from '../operations'
import { offerOwnStandard } from './ownStandard'

interface PickMode {
  /** A tap on a crop without a standard offers to write one. */
  needsStandard?: true
  /** Such a crop looks it, too. */
  greysOut?: true
  /** The user's own crops are no choice. */
  hidesOwn?: true
  /** Guests sign in first. */
  needsUser?: true
  pick: (crop: Crop) => unknown
}

/** For use in the picker's setup: what a tap on a crop does, by the `type` with which the picker was opened. */
export function usePickMode(type: string | undefined): PickMode | undefined {
  const later = useLater()
  const idempotencyKey = useIdempotencyKey()
  const handBack = useHandBack(chooseProduct)
  const handBackSubscription = useHandBack(subscribedQuotes)
  const handBackCopy = useHandBack(copiedProduct)

  const choiceOf = ({ product_id, NAME: name, LOGO: img }: Crop) => ({ product_id, name, img })
  const linkTo = ({ product_id: id, NAME: name }: Crop) => ({ id, name })

  const modes: Record<string, PickMode> = {
    // Shows what others ask about it.
    1: { pick: (crop) => openPage('/pages/Question/demand/categryDemend/categryDemend', linkTo(crop)) },

    // Chooses what to plant.
    2: {
      needsStandard: true,
      greysOut: true,
      pick: async (crop) => {
        const batchName = await waitFor('加载中', () => nextBatchName(crop.product_id, crop.NAME))
        if (batchName && handBack({ ...choiceOf(crop), batchName })) await goBack()
      },
    },

    // Follows its prices.
    3: {
      hidesOwn: true,
      needsUser: true,
      pick: async ({ product_id: pid }) => {
        const subscription = await waitFor('正在订阅', () =>
          fetchResult(subscribeProductQuotes, { pid }, idempotencyKey),
        )
        if (!subscription) return
        handBackSubscription(subscription)
        toast('订阅成功', { kind: 'success', duration: 1000 })
        later(1000, goBack)
      },
    },

    // Makes it the user's own.
    4: {
      hidesOwn: true,
      needsUser: true,
      pick: async ({ product_id: productid }) => {
        const copy = () =>
          fetchResult(copyCatalogueProduct, { productid, standardname: '我是产品名称' }, idempotencyKey)
        const copied = await waitFor('加载中', copy)
        if (copied && handBackCopy(copied.productid)) await goBack()
      },
    },

    // Chooses it, and nothing more.
    5: { pick: (crop) => handBack(choiceOf(crop)) && goBack() },

    // Shows how it is grown, or what it suffers from.
    6: {
      needsStandard: true,
      pick: (crop) => replacePage('/pages/plant/plantStandardQuery/plantStandardQuery', linkTo(crop)),
    },
    7: { pick: (crop) => replacePage('/pages/services/search/symptom/symptom', linkTo(crop)) },

    // Shows the menu of all that is known of it.
    8: {
      hidesOwn: true,
      pick: (crop) =>
        openPage('/pages/services/search/Integratedquery/raisecrops/raisecropsInfo', {
          ...linkTo(crop),
          img: crop.LOGO,
          ...(crop.ishavaStand === 0 && { standard: 'none' }),
        }),
    },
  }

  const mode = modes[type ?? '']
  return (
    mode && {
      ...mode,
      pick: (crop) => {
        if (mode.needsStandard && crop.ishavaStand === 0) return offerOwnStandard(crop, idempotencyKey)
        return mode.needsUser ? asUser(() => mode.pick(crop)) : mode.pick(crop)
      },
    }
  )
}
