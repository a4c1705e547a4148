import type { Post } from '../operations'

/** In what the two pages differ on which a post stands with its comments. */
interface PostLook {
  /** Stands under the author's name. */
  detailsOf: (post: Post) => (string | null | undefined)[]
  /** Names the expert and the crop. */
  namesSubject: boolean
  headingOf: (comments: number) => string
  isNewestFirst: boolean
  dates: 'ages' | 'times'
  /** Leaves the badges out. */
  isPlain: boolean
  /** Before what the button says that follows the author. */
  followSign: string
}

/** The forum, searches and the assistant open a question; whatever lists a user's posts opens the other page. */
export const looks = {
  question: {
    detailsOf: ({ location, postTime }) => [location, postTime],
    namesSubject: false,
    headingOf: (comments) => `回答（${comments}）`,
    isNewestFirst: true,
    dates: 'ages',
    isPlain: false,
    followSign: '+ ',
  },
  post: {
    detailsOf: ({ qvuser }) => [qvuser?.farmAddress],
    namesSubject: true,
    headingOf: () => '全部评论',
    isNewestFirst: false,
    dates: 'times',
    isPlain: true,
    followSign: '',
  },
} satisfies Record<string, PostLook>
