/*
 * Gives a planting's thumbnail the treatment that other crop pictures get.
 */
import { cropPicture } from '@/shell/pictures'
import type { Planting } from './operations'

export const plantingPicture = ({ thumb }: Pick<Planting, 'thumb'>) => cropPicture(thumb)
