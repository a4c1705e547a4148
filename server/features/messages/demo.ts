import { lt } from 'drizzle-orm'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { messages } from './tables'
import { sendMessage, type Message } from './sendMessage'

const day = 24 * 60 * 60 * 1000
const ago = (days: number) => new Date(Date.now() - days * day)

/** What lies in the farmer's inbox beside the messages that his purchases and friends brought. */
export async function fill(db: Database) {
  await db
    .update(messages)
    .set({ readAt: ago(1) })
    .where(lt(messages.createdAt, ago(1)))
  const told: [days: number, message: Message][] = [
    [13, { kind: '4', title: '追溯码套餐上新', content: '农豆也能购买追溯码了，30个起购，购买后即可激活使用。' }],
    [
      4,
      {
        kind: '3',
        title: '邀请好友有奖',
        content: '活动期间每天分享一次邀请，可得10农豆；好友首次付款后，您再得5岚币。',
      },
    ],
    [3, { kind: 'tag_plant_info', title: '种植已完成', content: '育苗棚的辣椒已完成种植，可以为这一批激活追溯码。' }],
    [1, { kind: '1', title: '低温提醒', content: '未来三天夜间最低气温零下6℃，请提前检查棚膜、保温被和加温设备。' }],
  ]
  for (const [days, message] of told) await sendMessage(db, demoUser.id, message, ago(days))
}
