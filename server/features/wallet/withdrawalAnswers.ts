/*
 * Shows how many coins a user can withdraw and takes their requests. A request is checked for its
 * count and channel, then holds the balance, compares the count with the withdrawable earnings,
 * takes the coins off and writes a withdrawal row with the money owed.
 */
import { randomUUID } from 'node:crypto'
import {
  getWithdrawalSettings,
  requestWithdrawal,
  type PayoutChannel,
} from '../../../src/features/wallet/withdrawal/operations'
import { answer, Refusal } from '../../answer'
import { readEarnings } from './earnings'
import { holdBalance, move } from './ledger'
import { withdrawals } from './tables'
import { readWallet } from './wallet'

/** In yuan. */
const moneyPerCoin = 1

/**
 * The keys are the numbers that the app sends as `cashouttype`.
 */
const channels = {
  1: { channel: 'weixin', text: '微信提现' },
  2: { channel: 'alipay', text: '支付宝提现' },
  3: { channel: 'unionpay', text: '银联提现' },
} as const satisfies Record<PayoutChannel, object>

export const withdrawalAnswers = [
  answer(getWithdrawalSettings, async ({ user, db }) => {
    const { coins } = await readWallet(db, user)
    const { withdrawable } = await readEarnings(db, user)
    return {
      accountMap: { lanmoney_value: coins, activevalue: withdrawable },
      lanmoneySetmealConfig: { id: 1, setmeal_lanmoney_ratio: moneyPerCoin },
    }
  }),

  answer(requestWithdrawal, async ({ fields, user, db }) => {
    // An empty field becomes 0 and '1.5' stays a fraction, so the next line refuses both, as it
    // does NaN.
    const coins = Number(fields.consumelanmoneynum)
    if (!Number.isInteger(coins) || coins <= 0) throw new Refusal(0, '请输入整数岚币')
    // Only own keys count, so that inherited names such as 'toString' don't pass.
    if (!Object.hasOwn(channels, fields.cashouttype)) throw new Refusal(0, '请选择到账方式')
    const { channel, text } = channels[Number(fields.cashouttype) as PayoutChannel]

    // Held before the earnings are read: otherwise two requests at once could both pass the limit.
    await holdBalance(db, user)
    const { withdrawable } = await readEarnings(db, user)
    if (coins > withdrawable) throw new Refusal(0, `超过提现金额，最多可提现${withdrawable}岚币`)
    await move(db, user, { kind: 'withdrawal', ref: randomUUID(), text, coins: -coins })
    const money = coins * moneyPerCoin
    await db.insert(withdrawals).values({ userId: user, coins, money, channel, createdAt: new Date() })
    return ''
  }),
]
