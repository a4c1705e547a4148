import { helpArticles } from './help'
import { news } from './news'
import { policies } from './policies'
import { techniques } from './techniques'

export const everyArticle = [...techniques, ...news, ...policies, ...helpArticles]

export const articlePicture = (name: string) => `article-${name}.jpg`
