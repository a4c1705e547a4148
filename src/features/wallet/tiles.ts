/*
 * Builds the groups of tiles that advertise ways to earn and spend beans, coins and points. Tiles
 * needed in several lists are constants, and a list that wants other words or another link spreads
 * the constant into a copy. A change to a constant therefore reaches each list that doesn't
 * override the changed field.
 */
import type { Link } from '@/runtime/pages/route'

/** A way to earn or to spend something. */
export interface Tile {
  /** The name of its picture. */
  icon: string
  title: string
  text?: string
  /** What a tap does. */
  label?: '去完成' | '去查看'
  /** Missing where nothing is on offer yet. */
  link?: Link
}

export interface TileGroup {
  heading: string
  tiles: Tile[]
}

/**
 * Shared by three lists: beanTiles takes it as it is, pointTiles replaces title and text, and
 * olderTiles replaces the label.
 */
const tasks: Tile = {
  icon: 'planting-min.png',
  title: '种植任务',
  text: '每天最多获得10农豆',
  label: '去完成',
  link: '/pages/task/todayTask',
}
const membership: Tile = {
  icon: 'members-min.png',
  title: '成为vip',
  text: '最高可赠240农豆和60岚币',
  label: '去完成',
  link: '/pages/currency/members/members',
}
/**
 * Has neither label nor link in beanTiles; olderTiles supplies both, along with another text.
 */
const enterprise: Tile = {
  icon: 'enterprise-min.png',
  title: '完善企业信息',
  text: '完善信息赠送农豆',
}
const experts: Tile = {
  icon: 'experts-min.png',
  title: '专家指导',
  text: '种植有问题了？赶紧去问问专家吧',
  label: '去查看',
  link: '/pages/Question/expert/Concerned/Concerned',
}
const market: Tile = {
  icon: 'The-market-min.png',
  title: '查行情',
  text: '查询市场行情，掌握最新商机',
  label: '去查看',
  link: '/pages/market/marketList',
}
/**
 * Stands without a link in beanTiles and coinTiles; only olderTiles gives it one.
 */
const certification: Tile = {
  icon: 'certification-min.png',
  title: '认证服务抵扣现金',
  text: '三品一标，龙头企业等认证',
}
/**
 * The text speaks of beans, so coinTiles has to replace it to offer the same link for coins.
 */
const tracing: Tile = {
  icon: 'trace-min.png',
  title: '追溯服务抵扣现金',
  text: '用农豆换追溯码',
  label: '去查看',
  link: '/pages/plant/product/traceCodeBuy/traceCodeBuy',
}

export const beanTiles: TileGroup[] = [
  { heading: '做任务得农豆', tiles: [tasks, membership, enterprise] },
  { heading: '农豆兑换服务', tiles: [experts, market, certification, tracing] },
]

export const coinTiles: TileGroup[] = [
  {
    heading: '赚岚币',
    tiles: [
      {
        icon: 'planting-min.png',
        title: '用户推广',
        text: '好友首次付款后，您得岚币',
        label: '去完成',
        link: '/pages/services/financialservice/Tomakemoney/Tomakemoney',
      },
      membership,
    ],
  },
  {
    heading: '岚币兑换服务',
    tiles: [
      { ...tracing, title: '农产品质量追溯服务', text: '用岚币换追溯码' },
      { icon: 'The-market-min.png', title: '稷岚学院', text: '教你怎么种，怎么卖' },
      certification,
    ],
  },
]

/**
 * Label and link still come from tasks, so this tile leads to the same page as the one for beans.
 */
export const pointTiles: TileGroup[] = [
  {
    heading: '做任务得积分',
    tiles: [{ ...tasks, title: '积分任务', text: '完成农事任务得积分' }],
  },
]

/**
 * Gives a copy, so the shared constant keeps its own label and link for the other lists. Both
 * fields come after the spread and win: tasks changes from 去完成 to 去查看. Tiles that already have the
 * right label and link, such as experts and market, go into olderTiles without it.
 */
const open = (tile: Tile, link: Link): Tile => ({ ...tile, label: '去查看', link })

/** The older account page offers more, and under every tab the same. */
export const olderTiles: TileGroup[] = [
  {
    heading: '做任务得农豆',
    tiles: [
      {
        icon: 'Farmers-bean-min.png',
        title: '每日签到',
        text: '每天签到得5农豆，会员另得5岚币',
        label: '去查看',
        link: '/pages/currency/points/points',
      },
      open(
        { ...enterprise, text: '填好联系方式，买家找得到您' },
        '/pages/services/businessmanagement/enterprise/enterprise',
      ),
      open(tasks, '/pages/task/todayTask'),
      open(membership, '/pages/currency/members/members'),
    ],
  },
  {
    heading: '农豆兑换服务',
    tiles: [
      experts,
      market,
      open(certification, '/pages/services/search/Integratedquery/Integratedquery'),
      open(tracing, '/pages/plant/product/product'),
    ],
  },
]
