import { ailments, type KnownAilment } from './ailments'

/** What farmers see, in the words of those who describe it. */
const described: [RegExp, string][] = [
  [/打?蔫/g, '萎蔫'],
  [/烂/g, '腐烂'],
  [/长毛/g, '霉'],
  [/白毛/g, '白霉'],
  [/黑毛/g, '黑霉'],
  [/灰毛/g, '灰霉'],
  [/绿毛/g, '绿霉'],
  [/窟窿|洞眼|虫眼/g, '孔洞'],
  [/疙瘩/g, '瘤'],
  [/打卷|卷起来|卷曲/g, '上卷'],
  [/死[棵苗秧]/g, '枯死'],
  [/叶子/g, '叶片'],
  [/不红/g, '着色'],
  [/顶[上部端]?.*花/g, '花打顶'],
  [/底[下部]|屁股/g, '果脐'],
]

/** Stands in every description, or tells nothing. */
const common =
  /[的了是有上在里都一个不就和也很些么什怎子起来出到又还我你他这那吗呢啊吧得着过没会要能可以给把被比较变发长生种病虫害]/

/** Single characters and pairs of them: 黄, 发黄. */
function piecesOf(text: string): Set<string> {
  const pieces = new Set<string>()
  for (const run of text.match(/[\p{L}\p{N}]+/gu) ?? []) {
    const characters = [...run]
    characters.forEach((character, place) => {
      if (!common.test(character)) pieces.add(character)
      const next = characters[place + 1]
      if (next && !(common.test(character) && common.test(next))) pieces.add(character + next)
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

/** Ranks ailments by the words that their descriptions share with a text. Words in few descriptions weigh most (TF-IDF). */
export function rankBySymptoms(text: string, among: KnownAilment[]) {
  const { pieces, count } = index()
  const said = described.reduce((said, [farmers, word]) => said.replace(farmers, word), text)
  const asked = [...piecesOf(said)].map((piece) => {
    const weight = Math.log(ailments.length / (count.get(piece) ?? ailments.length))
    return { piece, weight: piece.length > 1 ? weight : weight / 2 }
  })
  return among
    .map((ailment) => {
      const { all, striking } = pieces.get(ailment)!
      const fits = asked.map(({ piece, weight }) => weight * (Number(all.has(piece)) + Number(striking.has(piece))))
      return { ailment, fit: fits.reduce((sum, fit) => sum + fit, 0) }
    })
    .sort((one, other) => other.fit - one.fit)
}

const partsOfPlants = /[叶果茎根花苗秆穗芽皮枝藤瓜粒棵秧蔓须斑点霉毛蔫烂枯卷裂心]/

/** Whether a text describes symptoms, such as yellow leaves, and isn't another question. */
export const tellsSymptoms = (text: string, among: KnownAilment[]) =>
  // Among the ailments of one crop, a weaker resemblance is enough.
  partsOfPlants.test(text) && (rankBySymptoms(text, among)[0]?.fit ?? 0) > (among.length < ailments.length ? 3 : 5)
