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
  { id: 100057, name: '杨春梅', headPicture: '/yang-chunmei.png', farmAddress: '山东省烟台市福山区门楼镇', since: 433 },
  {
    id: 100058,
    name: '曲明亮',
    headPicture: '/qu-mingliang.png',
    farmAddress: '山东省烟台市莱阳市照旺庄镇',
    since: 395,
  },
  { id: 100059, name: '郭秀琴', headPicture: '/guo-xiuqin.png', farmAddress: '山东省临沂市蒙阴县野店镇', since: 288 },
  { id: 100060, name: '冯建设', headPicture: '/feng-jianshe.png', farmAddress: '山东省滨州市沾化区下洼镇', since: 263 },
  { id: 100061, name: '董小燕', headPicture: '/dong-xiaoyan.png', farmAddress: '山东省青岛市黄岛区', since: 171 },
  {
    id: 100062,
    name: '赵志强',
    headPicture: '/zhao-zhiqiang.png',
    farmAddress: '山东省临沂市兰陵县向城镇',
    since: 154,
  },
  { id: 100063, name: '于守田', headPicture: '/yu-shoutian.png', farmAddress: '山东省潍坊市青州市谭坊镇', since: 120 },
  { id: 100064, name: '韩立军', headPicture: '/han-lijun.png', farmAddress: '山东省德州市临邑县', since: 97 },
]

/** A post with its comments. Authors are known by their names. */
export interface DemoPost {
  /** For posts that others name. */
  id?: number
  author: string
  /** How many hours ago, or on which day, counted back from today, and at what hour. */
  when: number | [daysAgo: number, hour: number]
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
