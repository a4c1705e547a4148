import { defineHandOver } from '@/runtime/pages/handOver'
import type { ArticleClass } from './articles'
import type { DiscoverCard } from './discover/operations'
import type { GuidanceArticle } from './guidance/operations'
import type { Notice } from './notices/operations'
import type { Article } from './operations'
import type { Policy } from './policies/operations'

// What was tapped in a list, for the page that shows all of it.
export const tappedCard = defineHandOver<DiscoverCard>('discoverInfo', { isPublic: true })
export const tappedGuidance = defineHandOver<GuidanceArticle>('nongjizhidao', { isPublic: true })
/** An announcement or a help article. */
export const tappedNotice = defineHandOver<Notice>('notice', { isPublic: true })
export const tappedPolicy = defineHandOver<Policy>('policy', { isPublic: true })
/** An article, and the class of the list in which it stood. */
export const articleInfo = defineHandOver<{ article: Article; classify: ArticleClass }>('article_info', {
  isPublic: true,
})
