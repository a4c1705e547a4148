import type { PayoutChannel } from './operations'

/** Where withdrawn coins go to. The pictures are names on the image host. */
export const channels: Record<PayoutChannel, { name: string; picture: string; account: string }> = {
  1: { name: '微信', picture: 'WeChat.png', account: '微信号' },
  2: { name: '支付宝', picture: 'Paytreasure.png', account: '支付宝账号' },
  3: { name: '银联', picture: 'unionpay.png', account: '银行卡号' },
}

/** An administrator checks each request and pays it out by hand. */
export const period = '三天之内到账'
