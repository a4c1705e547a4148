import { timelineAnswers } from './timelineAnswers'

export const answers = [...timelineAnswers]
