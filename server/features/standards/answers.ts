import { cropAnswers } from './cropAnswers'
import { editingAnswers } from './editingAnswers'
import { libraryAnswers } from './libraryAnswers'
import { standardAnswers } from './standardAnswers'

export const answers = [...cropAnswers, ...standardAnswers, ...editingAnswers, ...libraryAnswers]
