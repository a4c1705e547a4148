/*
 * Joins the timeline, offer and hub answers, in that order.
 */
import { hubAnswers } from './hubAnswers'
import { offerAnswers } from './offerAnswers'
import { timelineAnswers } from './timelineAnswers'

export const answers = [...timelineAnswers, ...offerAnswers, ...hubAnswers]
