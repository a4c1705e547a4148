import { uploadImage } from '../../src/components/upload/operations'
import { sample } from '../sample'

const dot = 'R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7'

export const samples = [sample(uploadImage, { file: new File([Buffer.from(dot, 'base64')], 'dot.gif') })]
