import { libraryAnswers } from './libraryAnswers'
import { plotAnswers } from './plotAnswers'
import { taskAnswers } from './taskAnswers'

export const answers = [...taskAnswers, ...plotAnswers, ...libraryAnswers]
