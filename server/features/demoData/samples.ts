/*
 * Gives the one sample request for listDemoContents, which needs no fields.
 */
import { listDemoContents } from '../../../src/shell/operations'
import { sample } from '../../sample'

export const samples = [sample(listDemoContents, {})]
