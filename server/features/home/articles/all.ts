/*
 * Gathers the articles of all topics into one list and derives a picture's file name from an
 * article's name: spring-airing gives article-spring-airing.jpg.
 */
import { helpArticles } from './help'
import { news } from './news'
import { notices } from './notices'
import { policies } from './policies'
import { fruit } from './techniques/fruit'
import { greenhouses } from './techniques/greenhouses'
import { throughTheYear } from './techniques/months'
import { vegetables } from './techniques/vegetables'

export const everyArticle = [
  ...greenhouses,
  ...vegetables,
  ...fruit,
  ...throughTheYear,
  ...news,
  ...policies,
  ...helpArticles,
  ...notices,
]

export const articlePicture = (name: string) => `article-${name}.jpg`
