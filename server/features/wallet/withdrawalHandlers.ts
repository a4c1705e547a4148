/*
 * Takes withdrawal requests, lets a user correct one that isn't paid yet, and shows the latest
 * ones with the settings. A request holds the balance before it reads the earlier withdrawal and
 * the earnings, so that the limit it checks still holds when coins move. A correction gives the
 * earlier coins back and takes the new ones, unless neither count nor channel has changed.
 */
import { randomUUID } from 'node:crypto'
import { desc, eq } from 'drizzle-orm'
import {
  getWithdrawalSettings,
  requestWithdrawal,
  type PayoutChannel,
  type Withdrawal,
} from '../../../src/features/wallet/withdrawal/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { amount, limited } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { readEarnings } from './earnings'
import { holdBalance, move } from './ledger'
import { withdrawals } from './tables'
import { readWallet } from './wallet'

/** In yuan. */
const moneyPerCoin = 1

const channels = [
  { cashouttype: 1, channel: 'weixin', text: '微信提现' },
  { cashouttype: 2, channel: 'alipay', text: '支付宝提现' },
  { cashouttype: 3, channel: 'unionpay', text: '银联提现' },
] as const satisfies { cashouttype: PayoutChannel; [other: string]: string | number }[]

/** So many of the latest withdrawals say where the money went before. */
const latest = 30

export const withdrawalHandlers = [
  handle(getWithdrawalSettings, async ({ user, db }) => {
    // `readWallet` settles open payments, so it comes before the earnings and the list are read.
    const { coins } = await readWallet(db, user)
    const { withdrawable } = await readEarnings(db, user)
    return {
      accountMap: { lanmoney_value: coins, activevalue: withdrawable },
      lanmoneySetmealConfig: { id: 1, setmeal_lanmoney_ratio: moneyPerCoin },
      cashoutList: await readWithdrawals(db, user),
    }
  }),

  handle(requestWithdrawal, async ({ fields, user, form, db }) => {
    const coins = amount(fields.consumelanmoneynum, { refusal: wrongCount })
    // `amount` lets 0 and fractions through: '2.0' passes as 2, while '1.5' and '0' are refused
    // here.
    if (!Number.isInteger(coins) || !coins) throw wrongCount
    const asked = channels.find(({ cashouttype }) => String(cashouttype) === fields.cashouttype)
    if (!asked) throw new Refusal(0, '请选择到账方式')
    const { channel, text } = asked
    // Both are trimmed before they are cut, so a field of blanks ends up empty and is refused
    // below.
    const [payee, account] = [limited(fields.payee, 20), limited(fields.payeeaccount, 40)]
    if (!payee || !account) throw new Refusal(0, '请填写收款人和收款账号')

    await holdBalance(db, user)
    const before = form.added ? await findUnpaid(db, user, form.added) : undefined
    const { withdrawable } = await readEarnings(db, user)
    // The earlier request's coins have already been taken off. With 5 withdrawable and 10 asked
    // for before, up to 15 may be asked for now.
    const most = withdrawable + (before?.coins ?? 0)
    if (coins > most) throw new Refusal(0, `超过提现金额，最多可提现${most}岚币`)
    // A correction of the payee or account alone moves no coins. Without an earlier request the
    // first comparison is true, so `before.channel` isn't read.
    if (coins !== before?.coins || channel !== before.channel) {
      const movement = { kind: 'withdrawal', ref: randomUUID() } as const
      // Giving back comes first, as a balance may not fall below 0: with 5 left, 10 returned and
      // 12 taken, it goes 5, 15, 3 and not 5, -7.
      if (before) await move(db, user, { ...movement, text: '提现更正', coins: before.coins })
      // A second `ref`, because user, kind and `ref` together are unique among movements.
      await move(db, user, { ...movement, ref: randomUUID(), text, coins: -coins })
    }
    const money = coins * moneyPerCoin
    await form.add(withdrawals, { userId: user, coins, money, channel, payee, account, createdAt: new Date() })
    return ''
  }),
]

const wrongCount = new Refusal(0, '请输入整数岚币')

/** What the form asked for before, the reply to which got lost. It is gone where an administrator refused it. */
async function findUnpaid(transaction: Database, user: number, id: number) {
  // The row stays locked until the transaction ends, so it can't be marked as paid between this
  // check and the correction.
  const [withdrawal] = await own(transaction, user, withdrawals).list(eq(withdrawals.id, id)).for('update')
  if (withdrawal?.paidAt) throw new Refusal(0, '这笔提现已经付款，不能再修改。要再提现，请重新打开本页')
  return withdrawal
}

async function readWithdrawals(db: Database, user: number): Promise<Withdrawal[]> {
  // Ids are handed out in rising order, so the highest are the latest.
  const found = await own(db, user, withdrawals).list().orderBy(desc(withdrawals.id)).limit(latest)
  return found.map(({ channel, money, payee, account, createdAt }) => ({
    cashouttype: channels.find((one) => one.channel === channel)!.cashouttype,
    cashoutmoneyvalue: money,
    payee,
    payeeaccount: account,
    cashouttime: dateTimeText(createdAt),
  }))
}
