import { ailments, type KnownAilment } from './ailments'

/** Parts of plants and what is seen on them, each by the words that books and farmers have for it. */
const signs = {
  叶: /叶/,
  叶背: /叶背|背面|叶子?(后面|底下|反面)/,
  老叶: /老叶|[下底]部?叶|脚叶|[底下]面的?叶/,
  顶: /心叶|生长点|龙头|顶|新叶|嫩|头上|心里/,
  果: /果|瓜[条面皮尖]|[小幼长烂]瓜|粒|荚|铃|屁股|肚脐|脐/,
  果脐: /果脐|脐|屁股|果实?顶|果子?底/,
  根: /根/,
  茎: /茎|秆|杆|秧|蔓|藤/,
  枝干: /枝|树干|主干|树皮|树上/,
  茎基: /茎基|根[茎颈]|近地面|贴地|地皮|脖子|土面/,
  穗: /穗|麦头/,
  花: /花(?![叶生椰菜])/,
  苗: /苗/,
  黄: /黄/,
  白: /白/,
  黑: /黑|墨/,
  褐: /褐|棕|咖啡|酱色/,
  红: /红/,
  灰: /灰/,
  紫: /紫/,
  粉: /粉|白面|面子|面粉|白灰/,
  霉: /霉|毛(?!病)|绒|菌丝/,
  锈: /锈|疱|橙/,
  斑: /斑|点|膏药|印子|块/,
  轮纹: /轮纹|圈|同心|靶|年轮/,
  凹陷: /凹|陷|坑|洼/,
  多角: /多角|角斑|方块|格子/,
  水浸: /水浸|水渍|油渍|烫|透明|水泡/,
  蔫: /蔫|萎|耷拉|打绺|没精神/,
  白天: /中午|晌午|白天|晴天|太阳/,
  恢复: /恢复|又好|好了|早晚|缓过/,
  枯: /枯|干|焦|糊/,
  死: /死/,
  烂: /烂|腐|软|化水|流水|稀泥/,
  臭: /臭/,
  裂: /裂|口子|崩|炸/,
  卷: /卷|皱|蜷|抽抽|拧/,
  花叶: /花叶|斑驳|花花|深浅|绿一块|黄一块/,
  瘤: /瘤|疙瘩|肿|鼓包|黑包|长包|根结|疣/,
  胶: /胶|流油|冒油/,
  黏: /黏|粘|发亮|油光|蜜露/,
  孔: /孔|洞|窟窿|[虫小针]眼|咬|啃|缺刻|吃[成光掉得]|蛀|(?<![土棚地田])里[面头]有.{0,2}[虫蛆]/,
  道: /潜道|隧道|弯弯|道道|道子|虫道|蛇形|画/,
  网: /网|拉丝|吐丝/,
  粪: /粪|屎/,
  小叶: /小叶|叶[子片]?[又很变]?小/,
  矮: /矮|不长|僵|长不[大高]|小老/,
  落: /落|掉/,
  飞: /飞/,
  弯: /(?<!弯)弯(?![弯曲])|歪/,
  畸形: /畸形|[尖大]嘴|大肚|弯瓜|[长果瓜]歪/,
  空: /空|糠|瘪|秕|不饱|不结|缺粒/,
  倒: /倒/,
  断: /断|折/,
  青: /不红|不上色|着色|转色|不变色|青肩/,
  苦: /苦/,
  小虫: /小.?虫|虫子/,
  苔: /顶.*全是花|花打顶/,
} satisfies Record<string, RegExp>

/** Stands in every description, or tells nothing. */
const common =
  /[的了是有上在里都一个不就和也很些么什怎子起来出到又还我你他这那吗呢啊吧得着过没会要能可以给把被比较变发长生种病虫害]/

/** Pairs of characters, such as 霜冻, and signs, by themselves and with what else is said of the same part: 果, 果+烂. */
function piecesOf(text: string): Set<string> {
  const pieces = new Set<string>()
  for (const clause of text.split(/[，。；：、,;\n]/)) {
    const characters = [...clause.replace(/[^\p{L}]/gu, ' ')]
    characters.forEach((character, place) => {
      const next = characters[place + 1]
      const pair = character + next
      if (next && !pair.includes(' ') && !(common.test(character) || common.test(next))) pieces.add(pair)
    })
    const seen = Object.entries(signs).flatMap(([sign, words]) => (words.test(clause) ? [sign] : []))
    seen.forEach((sign, place) => {
      pieces.add(`${sign} `)
      for (const other of seen.slice(place + 1)) pieces.add(`${sign}+${other}`)
    })
  }
  return pieces
}

interface Pieces {
  all: Set<string>
  /** Those of what strikes the eye, which count twice. */
  striking: Set<string>
}

let indexed: { pieces: Map<KnownAilment, Pieces>; count: Map<string, number> } | undefined

/** Built with the first search, not at start-up. */
function index() {
  if (indexed) return indexed
  const pieces = new Map(
    ailments.map((ailment) => {
      const { name, signs } = ailment
      return [ailment, { all: piecesOf(`${name}。${signs}`), striking: piecesOf(`${name}。${signs.split('。')[0]}`) }]
    }),
  )
  const count = new Map<string, number>()
  for (const { all } of pieces.values()) for (const piece of all) count.set(piece, (count.get(piece) ?? 0) + 1)
  return (indexed = { pieces, count })
}

/** What farmers say of a whole plant, and how it is described. */
const inDetail: [RegExp, string][] = [
  [/死[棵秧]|死了?一片|一片片?死/, '萎蔫，茎基腐烂，枯死'],
  [/胡[子须]/, '叶背长出毛状物'],
  [/(?<![土棚地田])里[面头]有.{0,2}[虫蛆]/, '钻进果里蛀空，果面有小孔和虫粪'],
  [/死苗|倒苗|苗.{0,3}[死倒]/, '幼苗茎基腐烂，倒，枯死'],
]

/** Ranks ailments by the signs that their descriptions share with a text. Those in few descriptions weigh most (TF-IDF). */
export function rankBySymptoms(text: string, among: KnownAilment[]) {
  const { pieces, count } = index()
  const added = inDetail.flatMap(([said, described]) => (said.test(text) ? [described] : []))
  const asked = [...piecesOf([text, ...added].join('，'))].map((piece) => {
    const weight = Math.log(ailments.length / (count.get(piece) ?? ailments.length))
    return { piece, weight: piece.includes('+') ? weight / 2 : weight }
  })
  const seen = signsIn(text)
  const isOfFood = /缺/.test(text)
  const isOfPest = /虫|咬|蛀|蛆|蛾|啃|爬|飞/.test(text)
  return among
    .map((ailment) => {
      const { all, striking } = pieces.get(ailment)!
      const fits = asked.map(({ piece, weight }) => weight * (Number(all.has(piece)) + Number(striking.has(piece))))
      const isLikely =
        (isOfPest && (ailment.kind === 'pest' || ailment.name.includes('虫'))) ||
        (isOfFood && ailment.kind === 'deficiency')
      // What soil or weather does is rarer, and looks like a disease. A crop's list begins with what is most frequent.
      const frequency = ailment.kind === 'disease' ? 1.15 + 0.25 / (1 + ailment.place / 4) : 1.1
      return {
        ailment,
        fit: fits.reduce((sum, fit) => sum + fit, 0) * (isLikely ? 2 : 1) * frequency,
        /** Whether it has all that was seen, and that is more than a single sign. */
        isWhole: seen.length > 1 && seen.every((sign) => all.has(`${sign} `)),
      }
    })
    .sort((one, other) => other.fit - one.fit)
}

const parts = new Set([
  '叶',
  '叶背',
  '老叶',
  '顶',
  '果',
  '果脐',
  '根',
  '茎',
  '枝干',
  '茎基',
  '穗',
  '花',
  '苗',
  '白天',
  '恢复',
])

/** What a text says is wrong with a plant, such as 黄 and 卷. */
export const signsIn = (text: string) =>
  Object.entries(signs).flatMap(([sign, words]) => (!parts.has(sign) && words.test(text) ? [sign] : []))
