import { marked } from 'marked'
import { listDiscoverCards } from '../../../src/features/home/discover/operations'
import { handle } from '../../handler'
import { articleAddress } from './articleWebPage'
import { cardPicture, discoverCards } from './discover'

export const discoverHandlers = [
  handle(listDiscoverCards, () =>
    discoverCards.map(({ name, classify, text, article }) => ({
      name,
      classify,
      image: cardPicture(article),
      content: marked.parse(text.trim(), { async: false }),
      url: articleAddress(article),
    })),
  ),
]
