import { whileLoading } from '@/runtime/feedback/toast'
import { arrived } from '@/runtime/phone/failure'
import type { Grade } from '../operations'

/** Whose dealers the directory lists. */
export interface Region {
  province: string
  city: string
  grade: Grade
}

export const gradeNames: Record<Grade, string> = { 1: '精选渠道', 2: '优选渠道' }

/** The list of all cities is long, so it is loaded when the user chooses one. */
export async function citiesIn(province: string): Promise<string[]> {
  const { provinceNamed } = await whileLoading('加载中', () => arrived(import('@/components/city/cities')))
  return provinceNamed(province).cities
}
