/*
 * Gives one sample request for each of two operations, the second with a file that holds text
 * instead of a picture.
 */
import { loadDiseaseLibrary, recognizeCropDisease } from '../../../src/features/recognition/operations'
import { sample } from '../../sample'

export const samples = [
  sample(loadDiseaseLibrary, { name: '番茄' }),
  sample(recognizeCropDisease, { code: 'xihongshi', photo: new File(['not a picture'], 'photo.jpg') }),
]
