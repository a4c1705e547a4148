/*
 * Answers the request for cards with the whole collection, whatever the month, rendering each text
 * to HTML and linking it to its article's web page.
 */
import { marked } from 'marked'
import { listDiscoverCards } from '../../../src/features/home/discover/operations'
import { answer } from '../../answer'
import { articleAddress } from './articleWebPage'
import { cardPicture, discoverCards } from './discover'

export const discoverAnswers = [
  answer(listDiscoverCards, () =>
    discoverCards.map(({ name, classify, text, article }) => ({
      ...{ name, classify },
      image: cardPicture(article),
      content: marked.parse(text.trim(), { async: false }),
      url: articleAddress(article),
    })),
  ),
]
