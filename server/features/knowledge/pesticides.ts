import { bannedPesticides, partlyBannedPesticides } from './bannedPesticides'
import { registeredIngredients } from './medicines'

interface Pesticide {
  /** What farmers and older labels call it. */
  others?: string[]
  about: string
}

/**
 * What growers ask of common pesticides, by their active ingredients. No doses: these depend on crop, content and form,
 * and stand with the ailments of each crop or on the label.
 */
const described: Record<string, Pesticide> = {
  // Fungicides
  多菌灵: {
    about:
      '内吸杀菌剂，治炭疽病、叶斑病、白粉病一类真菌病，对霜霉病、疫病和细菌病没用。用得久，灰霉病、赤霉病多半已有抗性。和甲基硫菌灵进了植株是同一种成分，两样轮着打等于没换药。不和铜制剂、碱性药混用。',
  },
  甲基硫菌灵: {
    others: ['甲托', '甲基托布津', '托布津'],
    about:
      '内吸杀菌剂，治炭疽病、轮纹病、叶斑病、白粉病，对霜霉病、疫病没用。进了植株变成多菌灵，和多菌灵有交互抗性，轮换着用等于没换药。不和铜制剂、碱性药混用。',
  },
  代森锰锌: {
    about: '保护性杀菌剂，发病前或刚见病时打，把叶子正反面都盖住；病重了再打治不住。不和铜制剂、碱性药混用。',
  },
  百菌清: {
    about:
      '保护性杀菌剂，防霜霉病、早疫病、叶霉病、炭疽病，发病前打。已经钻进叶里的病菌治不住。梨、柿子、桃、苹果幼果容易药害，别用。',
  },
  嘧菌酯: {
    about:
      '内吸杀菌剂，霜霉病、白粉病、炭疽病、早疫病都防，发病前或初期打。一季别超过三次，容易出抗性。有的苹果品种很敏感，不能用；不和乳油、有机硅混用。',
  },
  吡唑醚菌酯: {
    others: ['吡唑'],
    about: '内吸杀菌剂，治炭疽病、霜霉病、叶斑病等多种真菌病。和嘧菌酯是一类，别轮着用。对鱼毒性高，远离鱼塘。',
  },
  苯醚甲环唑: {
    others: ['苯甲'],
    about: '内吸杀菌剂，治黑星病、炭疽病、叶斑病、白粉病，对霜霉病、疫病没用。瓜菜苗期别加量，会压住生长。',
  },
  戊唑醇: { about: '内吸杀菌剂，治锈病、白粉病、叶斑病，也用来拌种。瓜菜苗期和幼果期加量会矮缩，按标签用。' },
  三唑酮: { others: ['粉锈宁'], about: '内吸杀菌剂，治小麦等的白粉病、锈病。用多了压苗，拌种时尤其不能加量。' },
  烯酰吗啉: { about: '专治霜霉病、疫病、晚疫病，对灰霉病、白粉病没用。单用容易出抗性，和保护性杀菌剂配着打。' },
  甲霜灵: { about: '治霜霉病、疫病、猝倒病，对白粉病、灰霉病没用。单用很快出抗性，多和代森锰锌配在一起卖。' },
  霜霉威: { about: '治霜霉病、疫病和苗床猝倒病，对灰霉病、白粉病没用。不和碱性药混用。' },
  腐霉利: { about: '治灰霉病、菌核病。容易出抗性，和别的药轮着用；瓜菜幼苗别加量。韭菜上残留常超标，收前间隔要守足。' },
  嘧霉胺: { about: '专治灰霉病。温度高、棚不通风时会伤叶，打完放风。' },
  春雷霉素: { others: ['春雷'], about: '生物杀菌剂，治细菌性角斑病、叶霉病、稻瘟病。不和碱性药混用；大豆、藕敏感。' },
  中生菌素: { about: '生物杀菌剂，治细菌性角斑病、软腐病、青枯病一类细菌病。现配现用，不和碱性药混。' },
  波尔多液: {
    about:
      '石灰和硫酸铜配的保护剂，防霜霉病、疫病和多种叶斑病。现配现用，不和别的药混；桃、李、白菜容易药害，阴雨天、有露水时不打。',
  },
  石硫合剂: { about: '果树发芽前清园用，防白粉病，也杀螨和介壳虫。气温高或长了叶再打会烧叶；不和别的药混。' },

  // Against insects and mites
  吡虫啉: {
    about: '内吸杀虫剂，治蚜虫、粉虱、叶蝉一类吸汁的虫，对红蜘蛛和青虫没用。蜜蜂很怕它，开花时不打。',
  },
  啶虫脒: { about: '内吸杀虫剂，治蚜虫、粉虱、蓟马。和吡虫啉是一类，别轮着用。对蚕毒性高，开花时不打。' },
  噻虫嗪: { about: '内吸杀虫剂，治蚜虫、粉虱、蓟马，也用来拌种、灌根。蜜蜂很怕它，开花时不打。' },
  阿维菌素: {
    others: ['阿维'],
    about: '治红蜘蛛、斑潜蝇、小菜蛾，也用来防根结线虫。见光分解，傍晚打。蜜蜂和鱼很怕它，开花时不打，药水别进河塘。',
  },
  甲氨基阿维菌素苯甲酸盐: {
    others: ['甲维盐', '甲维'],
    about: '治小菜蛾、甜菜夜蛾、棉铃虫、草地贪夜蛾一类青虫，对蚜虫没用。虫小时傍晚打，打到虫在的地方。蜜蜂和鱼很怕它。',
  },
  氯虫苯甲酰胺: { about: '治玉米螟、小菜蛾、食心虫、棉铃虫一类青虫，卵刚孵时打最好，对蚜虫、红蜘蛛没用。对蚕毒性高。' },
  高效氯氰菊酯: {
    others: ['高氯', '氯氰菊酯'],
    about: '触杀杀虫剂，治菜青虫、食心虫、蚜虫，打到虫身上才有用。很多蚜虫、小菜蛾已有抗性。蜜蜂、鱼、蚕都很怕它。',
  },
  高效氯氟氰菊酯: {
    others: ['氯氟氰菊酯'],
    about: '触杀杀虫剂，治菜青虫、食心虫、地老虎、蚜虫，打到虫身上才有用。蜜蜂、鱼、蚕都很怕它。',
  },
  辛硫磷: { about: '治蛴螬、地老虎、蒜蛆等地下害虫，见光就分解，要盖土或傍晚用。黄瓜、菜豆、高粱、玉米容易药害。' },
  螺螨酯: { about: '杀螨剂，杀卵和小螨，见效慢，红蜘蛛刚起来时打。大螨多了，先用见效快的。一季只用一次，开花时不打。' },
  联苯肼酯: { about: '杀螨剂，见效快，各龄的红蜘蛛都杀，正反叶面打匀。一季只用一两次。' },
  哒螨灵: { about: '杀螨剂，见效快，治红蜘蛛。茄子敏感，不能用；蜜蜂和鱼怕它，开花时不打。' },
  灭蝇胺: { about: '专治斑潜蝇等蝇类的幼虫，对成虫和别的虫没用。刚见白道道时打。' },
  四聚乙醛: {
    about: '专杀蜗牛、蛞蝓的颗粒剂，傍晚撒在菜根旁和沟边，不兑水喷。撒后别踩、别马上浇水；看好鸡鸭、猫狗，别让吃到。',
  },
  苏云金杆菌: {
    others: ['bt'],
    about: '生物杀虫剂，治菜青虫、小菜蛾，虫小时傍晚打，两三天才见效。不和杀菌剂混用；对蚕毒性高。',
  },
  敌敌畏: { about: '毒性较高，挥发快，棚里用容易中毒。高粱、玉米、瓜类和桃容易药害。标签上没有您的作物就别用。' },
  苦参碱: { about: '植物源杀虫剂，治蚜虫、菜青虫，见效慢，虫少时就打。不和碱性药混用。' },

  // Herbicides
  草甘膦: {
    about:
      '除草剂，不挑草，庄稼沾上也会死。长着庄稼和菜的地里不能喷；果园、茶园只能按标签，无风时压低喷头，只喷行间的草，别沾到叶子和嫩皮。靠叶子吸收，草绿时喷，一周左右才黄，别因为见效慢再补。不杀草籽。戴手套、口罩，药水别进河塘。',
  },
  草铵膦: {
    about:
      '除草剂，不挑草，庄稼沾上就烧。只能按标签喷果园行间和空地的草，无风时压低喷头，别沾到树叶。三五天见效，喷到哪里死到哪里，根还会再发。',
  },
  乙草胺: {
    about: '封闭除草剂，播后出苗前喷在湿的地面，草长出来再喷就没用了。黄瓜、菠菜、小麦、谷子、高粱敏感，不能用。',
  },
  二甲戊灵: { about: '封闭除草剂，草出来以前喷在湿的地面，大蒜等作物上有登记。种子要盖严土，低洼积水和沙地容易药害。' },
  莠去津: {
    others: ['阿特拉津'],
    about: '玉米田除草剂，在土里留得久，下茬小麦、大豆、蔬菜会受害，别加量。桃树敏感，桃园附近不能用。',
  },
  精喹禾灵: { about: '除草剂，杀阔叶作物地里的禾本科草，对阔叶草没用。小麦、玉米、水稻沾上会死。' },

  // What isn't a pesticide by its use, but is asked for in the same way
  磷酸二氢钾: {
    about: '磷钾叶面肥，不治病。开花坐果后傍晚喷叶面，常用0.2%～0.3%，一桶水（15公斤）放30～45克，隔7～10天一次。',
  },
  赤霉酸: {
    others: ['赤霉素', '九二〇', '920'],
    about: '植物生长调节剂，用量极小，多了果畸形、空秧。只在标签写明的作物和时期用，先试几株。',
  },
  芸苔素内酯: {
    others: ['芸苔素'],
    about: '植物生长调节剂，受冻、受旱或药害以后帮苗缓一缓，不治病，也代替不了肥。按标签兑，别加量。',
  },
}

const banned: Record<string, Pesticide> = Object.fromEntries([
  ...Object.entries(partlyBannedPesticides).flatMap(([crops, names]) =>
    names.map((name) => [name.split('（')[0]!, { about: `${crops}上禁止使用。别的作物，也只有标签上写明的才能用。` }]),
  ),
  ...Object.values(bannedPesticides)
    .flat()
    .map((name) => [name, { about: '已经禁用，不能卖，也不能用。家里还有的，别倒进沟里，交给农药店或村里回收。' }]),
])

/** All that are banned, which are asked for together. */
export const bannedOnes = '禁用农药'

const together: Pesticide = {
  others: [
    '禁药',
    '违禁农药',
    '禁止使用的农药',
    '不能用哪些农药',
    '不能用哪些药',
    '不能用什么药',
    '不能打哪些药',
    '不能打什么药',
  ],
  about: [
    `全国都不能用：${Object.values(bannedPesticides).flat().join('、')}。`,
    ...Object.entries(partlyBannedPesticides).map(([crops, names]) => `${crops}上不能用：${names.join('、')}。`),
  ].join('\n'),
}

/** Every pesticide that has a name here or in the library, by its active ingredient. */
const pesticides: Record<string, Pesticide> = {
  ...Object.fromEntries(registeredIngredients.map((name) => [name, { about: '' }])),
  // Its name holds that of 氯氰菊酯, which is another one.
  高效氟氯氰菊酯: { others: ['氟氯氰菊酯'], about: '' },
  ...described,
  ...banned,
  [bannedOnes]: together,
}

export const aboutPesticide = (ingredient: string) => pesticides[ingredient]?.about ?? ''

/** Active ingredients by whatever a question may call them. */
export const pesticidesByName = new Map(
  Object.entries(pesticides).flatMap(([ingredient, { others = [] }]) =>
    [ingredient, ...others].map((name) => [name.toLowerCase(), ingredient] as const),
  ),
)

/** Characters that hardly stand anywhere but in the names of pesticides, and those that stand between them. */
const chemical = /[酰唑啉脒腈脲醚嘧吡啶噻嗪肟吗呋哒咪胺铵酯氯溴氟氰苯菊]/g
const chemicalName =
  /[酰唑啉脒腈脲醚嘧吡啶噻嗪肟吗呋哒咪胺铵酯氯溴氟氰苯菊虫菌霉螨甲乙丙丁戊己环双酸酮醇烯炔磷硫磺]{3,}/g

const namesByLength = [...pesticidesByName.keys()].sort((one, other) => other.length - one.length)
const longNames = namesByLength.filter(({ length }) => length > 2)
const shortNames = namesByLength.filter(({ length }) => length <= 2)

/** 氯虫苯甲酰铵 holds 苯甲, which is another medicine: a short name only counts where nothing chemical is left around it. */
export function unknownPesticidesIn(text: string) {
  const without = (names: string[], text: string) => names.reduce((rest, name) => rest.replaceAll(name, ' '), text)
  const others = without(longNames, text).match(chemicalName) ?? []
  return others.filter((said) => (without(shortNames, said).match(chemical) ?? []).length > 1)
}
