import { articleAnswers } from './articleAnswers'
import { guidanceAnswers } from './guidanceAnswers'
import { noticeAnswers } from './noticeAnswers'

export const answers = [...articleAnswers, ...guidanceAnswers, ...noticeAnswers]
