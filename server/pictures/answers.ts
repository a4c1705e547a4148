import { uploadImage } from '../../src/components/upload/operations'
import { answer } from '../answer'
import { keepPicture } from './uploads'

export const pictureAnswers = [
  answer(uploadImage, async ({ fields, db }) => ({ result: await keepPicture(db, fields.file) })),
]
