import { helpArticles } from './help'
import { news } from './news'
import { notices } from './notices'
import { policies } from './policies'
import { techniques } from './techniques'

export const everyArticle = [...techniques, ...news, ...policies, ...helpArticles, ...notices]

export const articlePicture = (name: string) => `article-${name}.jpg`
