import { cropAnswers } from './cropAnswers'
import { editingAnswers } from './editingAnswers'
import { standardAnswers } from './standardAnswers'

export const answers = [...cropAnswers, ...standardAnswers, ...editingAnswers]
