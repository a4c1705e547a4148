/*
 * Joins the answers of five topics into one flat list, in the order in which they are spread.
 */
import { articleAnswers } from './articleAnswers'
import { discoverAnswers } from './discoverAnswers'
import { guidanceAnswers } from './guidanceAnswers'
import { noticeAnswers } from './noticeAnswers'
import { policyAnswers } from './policyAnswers'

export const answers = [...articleAnswers, ...discoverAnswers, ...guidanceAnswers, ...noticeAnswers, ...policyAnswers]
