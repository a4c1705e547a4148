/*
 * Answers with the cards of the current month in Shanghai. The month counts from 0 there but from
 * 1 in the cards, hence the added one.
 */
import { marked } from 'marked'
import { listDiscoverCards } from '../../../src/features/home/discover/operations'
import { shanghai } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { articleAddress } from './articleWebPage'
import { cardPicture, cardsOf } from './discover'

export const discoverHandlers = [
  handle(listDiscoverCards, () =>
    cardsOf(shanghai().month() + 1).map(({ name, classify, text, article }) => ({
      name,
      classify,
      image: cardPicture(article),
      content: marked.parse(text.trim(), { async: false }),
      url: articleAddress(article),
    })),
  ),
]
