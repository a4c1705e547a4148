/*
 * Gives the upload operation one example input, a tiny GIF that needs no file on disk.
 */
import { uploadImage } from '../../src/components/upload/operations'
import { sample } from '../sample'

/** The smallest valid upload. */
export const dot = new File(
  [Buffer.from('R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7', 'base64')],
  'dot.gif',
  { type: 'image/gif' },
)

export const samples = [sample(uploadImage, { file: dot })]
