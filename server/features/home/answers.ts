import { articleAnswers } from './articleAnswers'
import { guidanceAnswers } from './guidanceAnswers'
import { noticeAnswers } from './noticeAnswers'
import { policyAnswers } from './policyAnswers'

export const answers = [...articleAnswers, ...guidanceAnswers, ...noticeAnswers, ...policyAnswers]
