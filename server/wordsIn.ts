/** What tells nothing of what is looked for. */
const fillers = new Set(
  `怎么 怎样 如何 为什么 为啥 什么 什么时候 哪里 哪个 哪些 多少 一斤 请问 我想 想 问 一下 知道 看看 有没有 能不能 可以
  需要 应该 要注意 注意 最近 现在 今天 作物 植物 生病 问题 没有 东西 办法 管理 货物 售货 最高 怎么回事 回事 事 上有 我 我家
  你 的 地 得 了 着 过 吗 呢 啊 吧 是 有 在 里 上 下 中 和 与 跟 及 要 会 能 也 都 就 最 很 太 好 大 高 多 怎 办 种`.split(
    /\s+/,
  ),
)

const segmenter = new Intl.Segmenter('zh', { granularity: 'word' })

/**
 * What a text speaks of, word by word. Names that no dictionary has, such as 灰霉病, arrive in single characters, which
 * belong together.
 */
export function wordsIn(text: string): string[] {
  const words = ['']
  for (const { segment, isWordLike } of segmenter.segment(text)) {
    const last = words.at(-1)!
    if (!isWordLike || fillers.has(segment)) words.push('')
    else if (segment.length === 1 || last.length <= 1) words.push(words.pop() + segment)
    else words.push(segment)
  }
  return words.filter(Boolean)
}
