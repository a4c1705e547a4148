import type { PayoutChannel } from './operations'

/** Where withdrawn coins go to. The pictures are names on the image host. */
export const channels: Record<PayoutChannel, { name: string; picture: string }> = {
  1: { name: '微信', picture: 'WeChat.png' },
  2: { name: '支付宝', picture: 'Paytreasure.png' },
  3: { name: '银联', picture: 'unionpay.png' },
}
