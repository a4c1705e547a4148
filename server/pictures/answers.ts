/*
 * Hands an uploaded file to `keepPicture`, with its user and the database, and answers with the
 * result.
 */
import { uploadImage } from '../../src/components/upload/operations'
import { answerInSteps } from '../answer'
import { keepPicture } from './uploads'

export const pictureAnswers = [
  answerInSteps(uploadImage, async ({ fields, user, db }) => ({ result: await keepPicture(db, user, fields.file) })),
]
