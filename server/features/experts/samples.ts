import { commentOnPost, followPoster, getPostDetail, setPostLike } from '../../../src/features/experts/operations'
import { sample } from '../../sample'
import { users } from '../../tables'
import { profiles } from '../profile/tables'
import { postComments, postLikes, posts } from './tables'

export const published = [posts, postComments, postLikes, users.name, users.headPicture, profiles.farmAddress]

export const samples = [
  sample(getPostDetail, { infoId: '101', typeId: 1 }),
  sample(setPostLike, { id: '102', type: 1, givesize: 1, t: Date.now() }),
  sample(commentOnPost, { infoId: '102', comment: '多谢提醒', typeId: 1 }),
  sample(followPoster, { richApiId: '103', userids: '100012', typeId: 2, types: 1 }),
]
