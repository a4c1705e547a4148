import { articleAnswers } from './articleAnswers'
import { noticeAnswers } from './noticeAnswers'

export const answers = [...articleAnswers, ...noticeAnswers]
