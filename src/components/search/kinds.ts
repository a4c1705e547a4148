/** What a user can search: each kind has a placeholder for the field and a history of its own. */
export interface SearchKind {
  placeholder: string
  tag: string
}

export const everything: SearchKind = { placeholder: '输入关键字搜索', tag: 'tag_searchall' }

/** Numbered from 1, as the pages pass them on. */
export const searchKinds: Record<number, SearchKind> = {
  1: { placeholder: '搜渠道', tag: 'tag_searchall_chanel' },
  2: { placeholder: '搜农技', tag: 'tag_searchall_technolog' },
  3: { placeholder: '搜供求', tag: 'tag_searchall_supply' },
  4: { placeholder: '搜圈子', tag: 'tag_searchall_circle' },
  5: { placeholder: '搜病害', tag: 'tag_searchall_insectpests' },
  6: { placeholder: '搜标准', tag: 'tag_searchall_stardandr' },
  7: { placeholder: '搜价格', tag: 'tag_searchall_marketPrice' },
  8: { placeholder: '搜市场', tag: 'tag_searchall_market' },
  9: { placeholder: '搜问答', tag: 'tag_searchall_answer' },
}
