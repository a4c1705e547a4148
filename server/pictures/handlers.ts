/*
 * Binds the upload operation to `keepPicture`, which gets the file together with its user and
 * client.
 */
import { uploadImage } from '../../src/components/upload/operations'
import { handleInSteps } from '../handler'
import { keepPicture } from './uploads'

export const pictureHandlers = [
  handleInSteps(uploadImage, async ({ fields, user, client, db }) => ({
    result: await keepPicture(db, { user, client }, fields.file),
  })),
]
