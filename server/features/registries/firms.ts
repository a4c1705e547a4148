/*
 * Builds the register of enterprises at load: the makers of all trades, then the demo user's farm,
 * then the dealers from 山东. Seeds and pesticides get their makers through `makerOf`, which hands
 * out the same objects that `enterprises` is built from, so a firm named on a product can be
 * looked up here by its exact name. Codes and dates follow from places in the joined list, so
 * inserting or moving a firm changes those of the firms behind it.
 */
import type { EnterpriseRegistration } from '../../../src/features/registries/operations'
import { demoUser } from '../../demo'
import { madeUpPhone } from '../../madeUpPhone'
import { demoDealers } from '../dealers/demoDealers'
import { dayIn, yearOf } from './dates'
import type { Entry } from './find'

/** Who breeds and makes what stands in the registers. All of them are made up. */
const makers = {
  seeds: [
    ['寿光畦丰种业有限公司', '李德福', '潍坊市', '寿光市', '圣城街'],
    ['济南禾垄种业有限公司', '张秀梅', '济南市', '历城区', '工业北路'],
    ['莱阳穗畦农业科技有限公司', '孙立新', '烟台市', '莱阳市', '富水路'],
    ['泰安稼圃种业有限公司', '周海霞', '泰安市', '岱岳区', '泮河大街'],
  ],
  trees: [
    ['烟台圃珍果树种苗有限公司', '马永胜', '烟台市', '福山区', '福海路'],
    ['临沂垄珍苗木有限公司', '刘春燕', '临沂市', '蒙阴县', '汶河路'],
  ],
  chemicals: [
    ['潍坊耘盾作物科学有限公司', '陈国栋', '潍坊市', '寒亭区', '民主街'],
    ['淄博稼盾化工有限公司', '赵建军', '淄博市', '临淄区', '化工路'],
    ['德州垄康农化有限公司', '杨桂芳', '德州市', '陵城区', '迎宾街'],
    ['聊城穗安作物保护有限公司', '吴志强', '聊城市', '东昌府区', '嘉明路'],
  ],
  biologicals: [
    ['青岛圃卫生物农药有限公司', '徐丽娟', '青岛市', '平度市', '青岛路'],
    ['济南畦安生物科技有限公司', '朱文斌', '济南市', '章丘区', '世纪大道'],
  ],
  fertilisers: [
    ['临沂沃垄肥业有限公司', '胡振华', '临沂市', '兰陵县', '文峰路'],
    ['寿光润稼水溶肥有限公司', '郭玉峰', '潍坊市', '寿光市', '羊田路'],
    ['东营圃沃腐植酸有限公司', '林爱玲', '东营市', '广饶县', '乐安大街'],
    ['菏泽耘沃生物肥料有限公司', '何世平', '菏泽市', '牡丹区', '中华路'],
  ],
} satisfies Record<string, [name: string, person: string, city: string, part: string, road: string][]>

export type Trade = keyof typeof makers

/**
 * The city stands apart from the address because it alone decides the region in the firm's code
 * and the office that registered it.
 */
interface Firm {
  name: string
  type: string
  person: string
  city: string
  address: string
}

interface Maker extends Firm {
  phone: string
}

/**
 * Trades start ten apart, so what goes into their house and phone numbers differs as long as none
 * has more than ten makers. The second of the trees, for instance, counts as 11 + 1 = 12 and gets
 * 84号 and `madeUpPhone(712)`.
 */
const makersOf = (trade: Trade, first: number): Maker[] =>
  makers[trade].map(([name, person, city, part, road], place) => ({
    name,
    type: '有限责任公司',
    person,
    city,
    address: `山东省${city}${part}${road}${(first + place) * 7}号`,
    phone: madeUpPhone(700 + first + place),
  }))

const trades: Record<Trade, Maker[]> = {
  seeds: makersOf('seeds', 1),
  trees: makersOf('trees', 11),
  chemicals: makersOf('chemicals', 21),
  biologicals: makersOf('biologicals', 31),
  fertilisers: makersOf('fertilisers', 41),
}

/** The firms of a trade take turns. */
export const makerOf = (trade: Trade, serial: number) => trades[trade][serial % trades[trade].length]!

const farm: Firm = {
  name: '建国家庭农场',
  type: '家庭农场',
  person: demoUser.name,
  city: '潍坊市',
  address: '山东省潍坊市寿光市孙家集街道三元朱村',
}

/** Those with whom the dealers' directory brings farmers together. */
const dealers = demoDealers
  .filter(({ province }) => province === '山东')
  .map(
    ({ name, companyType: type, legalPerson: person, city, address }) =>
      ({ name, type, person, city, address }) as Firm,
  )

/** By their places in the numbers that the state gives regions. */
const cities = [
  ...['济南市', '青岛市', '淄博市', '枣庄市', '东营市', '烟台市', '潍坊市', '济宁市', '泰安市', '威海市', '日照市'],
  ...['', '临沂市', '德州市', '聊城市', '滨州市', '菏泽市'],
]

/** No real number holds a Z, so this one can't be a real firm's. */
const numberOf = (city: string, serial: number) =>
  `9137${String(cities.indexOf(city) + 1).padStart(2, '0')}00MAZ${String(serial + 1).padStart(6, '0')}X`

export const enterprises = [...Object.values(trades).flat(), farm, ...dealers].map(
  ({ name, type, person, city, address }, serial): Entry<EnterpriseRegistration> => {
    // The first firm sits in 潍坊市, the seventh city, and so gets 91370700MAZ000001X. A city that
    // `cities` doesn't hold would get 00 as its region.
    const create_code = numberOf(city, serial)
    const registration = {
      name,
      type,
      person,
      address,
      create_code,
      status: '在营（开业）',
      create_date: dayIn(2008 + (serial % 14), serial),
      approval_date: dayIn(yearOf(serial), serial + 5),
      create_org: `${city}市场监督管理局`,
    }
    // Without crops, a firm is found only by its name, person or code, even when the text names a
    // crop.
    return { registration, texts: [name, person, create_code], crops: [] }
  },
)
