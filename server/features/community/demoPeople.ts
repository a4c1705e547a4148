/** Growers from other counties than the demo farmer's own. */
export const growers = [
  { id: 100051, name: '王海霞', headPicture: '/wang-haixia.png', farmAddress: '山东省烟台市栖霞市观里镇', since: 640 },
  { id: 100052, name: '刘长河', headPicture: '/liu-changhe.png', farmAddress: '山东省济宁市金乡县鸡黍镇', since: 512 },
  {
    id: 100053,
    name: '陈桂英',
    headPicture: '/chen-guiying.png',
    farmAddress: '山东省潍坊市昌乐县宝都街道',
    since: 388,
  },
  { id: 100054, name: '马德福', headPicture: '/ma-defu.png', farmAddress: '山东省潍坊市安丘市景芝镇', since: 351 },
  { id: 100055, name: '宋丽娜', headPicture: '/song-lina.png', farmAddress: '山东省青岛市平度市大泽山镇', since: 274 },
  { id: 100056, name: '徐志刚', headPicture: '/xu-zhigang.png', farmAddress: '山东省聊城市莘县燕塔街道', since: 196 },
]

/** What somebody wrote, and what others said to it. People go by their names. */
export interface DemoPost {
  /** For posts that others name. */
  id?: number
  author: string
  /** On which day, counted back from today, and at what hour. */
  when: [daysAgo: number, hour: number]
  text: string
  /** What each photo shows, and where: `photographs` in pictures.ts draws them. */
  pictures?: string[]
  crop?: string
  /** The expert who was asked. */
  expert?: string
  likes?: number
  comments?: [author: string, text: string][]
  offer?: DemoOffer
}

interface DemoOffer {
  name: string
  cargoType: '现货供应' | '预售订购' | '求购信息'
  /** In yuan for a jin. */
  price: number
  /** In jin: the least that is sold at once, and all there is. */
  jin: [least: number, all: number]
  shipsFrom: string
  logistics: string
  /** The first and the last day of the supply, counted from today. */
  days: [first: number, last: number]
  /** A farm's published one. */
  phone?: string
}
