import type { Crop } from '../../pictures/crops'
import { library } from './library'
import { readLabel, type Medicine } from './medicines'
import type { Ailment, CropKnowledge, DifficultCase, Disorder } from './records'
import type { Kind } from './tables'

/** Whatever a crop may suffer from. */
export interface KnownAilment {
  crop: Crop
  kind: Kind
  /** In the crop's list of its kind, from 0. */
  place: number
  name: string
  /** Its name, and what else people call it. */
  names: string[]
  /** What one sees of it. */
  signs: string
  control: string
  /** Active ingredients, each with its label and how to use it. */
  medicines: { ingredient: string; use: string }[]
}

/** By a part that the name of an ailment holds: what farmers say in its place. */
const spoken: Record<string, string[]> = {
  // Pests
  蚜: ['蚜虫', '腻虫', '蜜虫', '油虫', '油旱'],
  叶螨: ['红蜘蛛', '螨虫', '火龙虫'],
  红蜘蛛: ['叶螨', '螨虫', '火龙虫'],
  茶黄螨: ['白蜘蛛', '螨虫'],
  根螨: ['螨虫'],
  粉虱: ['白粉虱', '粉虱', '小白蛾', '小白虫', '小白飞'],
  蓟马: ['蓟马'],
  小食心虫: ['食心虫', '钻心虫', '蛀果虫'],
  食心虫: ['食心虫', '钻心虫', '蛀荚虫'],
  螟: ['钻心虫', '螟虫'],
  蒂虫: ['蛀果虫', '食心虫'],
  蒜蛆: ['地蛆', '根蛆', '蛆'],
  韭蛆: ['地蛆', '根蛆', '韭菜蛆', '蛆'],
  葱蝇: ['地蛆', '根蛆', '葱蛆', '蛆'],
  蛴螬: ['土蚕', '地蚕', '白地蚕', '鸡粪虫', '金龟子'],
  潜叶: ['鬼画符', '画图虫', '潜叶虫', '斑潜蝇'],
  斑潜蝇: ['鬼画符', '画图虫', '潜叶蝇'],
  蚧: ['介壳虫', '蚧壳虫', '蚧虫', '树虱子'],
  实蝇: ['实蝇', '针蜂', '果蛆', '果蝇'],
  果蝇: ['果蝇', '果蛆'],
  木虱: ['木虱'],
  盲蝽: ['盲蝽', '盲椿象', '盲蝽象'],
  跳甲: ['跳甲', '地蹦子', '土跳蚤', '菜蚤子', '狗虱虫'],
  菜青虫: ['青虫', '菜虫'],
  小菜蛾: ['吊丝虫', '小青虫'],
  夜蛾: ['夜蛾', '青虫'],
  烟青虫: ['棉铃虫', '钻果虫', '青虫'],
  棉铃虫: ['烟青虫', '钻果虫', '青虫'],
  黏虫: ['粘虫', '行军虫'],
  蜗牛: ['蜗牛', '蛞蝓', '鼻涕虫', '水牛子'],
  地老虎: ['地老虎', '土蚕', '切根虫', '地蚕'],
  地下害虫: ['地下害虫', '蛴螬', '金针虫', '蝼蛄', '地老虎', '拉拉蛄'],
  草地贪夜蛾: ['贪夜蛾'],
  麦蜘蛛: ['红蜘蛛', '火龙'],
  飞虱: ['稻飞虱', '飞虱', '稻虱'],
  卷叶螟: ['卷叶虫', '卷叶螟'],
  瘤黑粉: ['黑粉病', '黑穗病', '灰包', '黑包', '瘤黑粉', '黑疸'],
  丝黑穗: ['黑穗病', '乌米', '黑粉病'],
  茎腐: ['青枯病', '茎基腐病'],
  二十八星瓢虫: ['花大姐', '瓢虫'],
  豆天蛾: ['豆虫', '豆青虫'],
  守瓜: ['黄萤子', '瓜守'],
  叶蝉: ['叶蝉', '浮尘子'],
  菇蚊: ['菌蛆', '菌蚊', '蕈蚊'],
  线虫: ['线虫', '根结线虫', '根结'],
  // Diseases
  黄化曲叶: ['ty', 'ty病毒', '曲叶病毒病', '黄化曲叶', '黄头病'],
  姜瘟: ['姜瘟', '烂姜'],
  稻瘟: ['稻瘟', '穗颈瘟', '稻热病'],
  腐烂病: ['烂皮病', '串皮病'],
  轮纹病: ['粗皮病'],
  条锈: ['黄疸', '黄锈病'],
  赤霉: ['烂麦头'],
  炭疽: ['炭疽'],
  病毒: ['病毒病', '病毒'],
  花叶: ['花叶病', '花叶'],
  // Disorders
  脐腐: ['脐腐病', '脐腐', '烂脐', '黑屁股', '黑膏药'],
  猝倒: ['猝倒病', '立枯病', '猝倒', '立枯', '倒苗'],
  裂: ['裂果', '裂瓜', '炸裂', '炸果'],
  日灼: ['日灼病', '日烧', '晒伤'],
  冻: ['冻害', '冻伤', '受冻', '冻了', '冻坏', '冻死', '霜打'],
  冷害: ['冻害', '冻伤', '受冻', '冷害', '寒害', '冻了', '冻坏', '冻死'],
  寒害: ['冻害', '冻伤', '受冻', '冷害', '冻了', '冻坏', '冻死'],
  倒春寒: ['倒春寒'],
  渍: ['渍害', '涝害', '涝了', '水淹', '淹了', '泡了', '积水'],
  积水: ['渍害', '涝害', '涝了', '水淹', '淹了', '泡了', '积水'],
  倒伏: ['倒伏', '刮倒', '吹倒'],
  抽薹: ['抽苔', '抽薹'],
  落花: ['落花', '落果', '掉花', '掉果', '落花落果'],
  着色: ['不上色', '着色不良', '着色不匀'],
  畸形果: ['畸形果'],
  空洞果: ['空心果', '空洞'],
  空心: ['空心'],
  流胶: ['流胶'],
  重茬: ['重茬', '连作'],
  连作: ['重茬', '连作'],
  盐渍: ['盐碱', '返盐'],
  盐碱: ['盐碱', '返盐'],
  板结: ['板结'],
  酸化: ['酸化'],
  大小年: ['大小年'],
  黄叶病: ['黄叶病'],
  小叶病: ['小叶病'],
}

/** A name may hold another in brackets: 缺钙（脐腐病）. */
const partsOf = (name: string) => name.split(/[（）]/).filter(Boolean)

/** People leave out what they take for granted: 细菌性角斑病, 霜霉病. */
function namesOf(name: string): string[] {
  const parts = partsOf(name)
  const shorter = parts.flatMap((part) => [part.replace(/^细菌性/, ''), part.replace(/^细菌性|病$/g, '')])
  const others = Object.keys(spoken).flatMap((part) => (name.includes(part) ? spoken[part]! : []))
  return [...new Set([...parts, ...shorter.filter(({ length }) => length > 1), ...others])]
}

type Entry = Ailment | Disorder | DifficultCase

const lists = {
  disease: 'diseases',
  pest: 'pests',
  stress: 'stress',
  deficiency: 'deficiencies',
  case: 'cases',
  soil: 'soil',
} as const satisfies Partial<Record<Kind, keyof CropKnowledge>>

/** In the order in which a crop's list shows them: diseases, pests, and what else there is. */
export const ailments: KnownAilment[] = (Object.keys(library) as Crop[]).flatMap((crop) =>
  (Object.keys(lists) as (keyof typeof lists)[]).flatMap((kind) =>
    ((library[crop][lists[kind]] ?? []) as Entry[]).map((entry, place) => ({
      crop,
      kind,
      place,
      name: entry.name,
      names: namesOf(entry.name),
      ...textsOf(entry),
    })),
  ),
)

function textsOf(entry: Entry): Pick<KnownAilment, 'signs' | 'control' | 'medicines'> {
  if ('keyword' in entry) return { signs: `${entry.keyword}。${entry.description}`, control: '', medicines: [] }
  if ('plans' in entry) {
    const plans = Object.entries(entry.plans).map(([mode, details]) => `${mode}：${details.join('；')}`)
    return { signs: entry.symptom, control: [entry.control, ...plans].join('\n'), medicines: [] }
  }
  return {
    signs: `${entry.brief}。${entry.symptom}`,
    control: entry.control,
    medicines: (Object.entries(entry.medicines) as [Medicine, string][]).map(([label, dosage]) => ({
      ingredient: readLabel(label).activeIngredient,
      use: `${label}，${dosage}`,
    })),
  }
}

/** Under which names texts may tell of an ailment, beside the one that was said: an article on 叶螨 is about 红蜘蛛. */
export function otherNamesOf(said: string, crops: string[]): string[] {
  const known = ailments.filter(({ names }) => names.includes(said))
  const ofCrops = known.filter(({ crop }) => crops.includes(crop))
  const names = (ofCrops.length ? ofCrops : known).flatMap(({ name }) => partsOf(name))
  return [...new Set([said, ...names])]
}
