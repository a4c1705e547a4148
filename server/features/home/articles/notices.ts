/*
 * Holds the notices as articles of one channel, built by a small helper that fills in what they
 * have in common. Each says in its own way when it comes out: on a day of the year, some days
 * before the festival, or as an age in days. Placeholders such as {春节前17天} stay in the text here
 * and must keep the form withFestival looks for.
 */
import { sprayingSafely } from '../../../../src/features/knowledge/sprayingSafely'
import type { Article } from './article'

const notice = (
  name: string,
  when: Pick<Article, 'on' | 'beforeFestival' | 'daysAgo'>,
  title: string,
  text: string,
): Article => ({
  name,
  channel: 'notice',
  title,
  ...when,
  text,
})

/** Announcements to all users. */
export const notices = [
  notice(
    '三九前检查控制柜',
    { on: '01-01' },
    '三九天前，请检查大棚控制柜和备用电源',
    `
三九从1月9日开始，是一年里最冷的几天，也最容易停电、断信号。请趁晴天中午做三件事：

1. 打开控制柜，看接线有没有松、有没有进水结霜。
2. 在手机上把卷帘、放风各遥控一次，确认到位后会自己停。
3. 准备好应急的手动摇把和加温设备，让家里人也会用。

设备离线时手机收不到提醒，夜里请到棚里看温度计。`,
  ),
  notice(
    '春节前领溯源标签',
    { beforeFestival: 38 },
    '春节前要用溯源标签的，请提早下单',
    `
今年春节是{春节}，节前一周起多数快递陆续停收。需要印好的溯源标签，请在{春节前17天}前下单，并核对收货地址。

标签收到后，先在“溯源”里激活号段再贴到包装上。没有激活的标签，买家扫码看不到种植记录。`,
  ),
  notice(
    '用药以标签为准',
    { daysAgo: 8 },
    '打药前请核对农药标签',
    `
**先护住自己。** ${sprayingSafely}觉得头晕、恶心，马上停下，带着药瓶去医院。

**打药后等几天再采。** 标签上的“安全间隔期”就是这个天数。天天采的草莓、黄瓜、番茄尤其要看清。

病害页面列出的药剂和用量供您参考。同一种药，不同厂家、不同含量的用量和天数并不一样，请以瓶子或袋子上的标签为准。拿不准时，先问当地植保站。`,
  ),
  notice(
    '不要告诉别人验证码',
    { daysAgo: 16 },
    '谨防冒充客服索要验证码',
    `
稷岚云的工作人员不会向您要短信验证码和登录密码，也不会让您转账“解冻”岚币。

已经告诉了别人的，请马上在登录页点“忘记密码”改密码：改好以后，其他手机上的登录会全部失效。`,
  ),
]
