import { uploadImage } from '../../src/components/upload/operations'
import { handleInSteps } from '../handler'
import { keepPicture } from './uploads'

export const pictureHandlers = [
  handleInSteps(uploadImage, async ({ fields, user, db }) => ({ result: await keepPicture(db, user, fields.file) })),
]
