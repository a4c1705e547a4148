/** What a user reads who asks for something that isn't theirs, or no longer there. */
export const notFound = {
  product: '没有找到这个作物',
  standard: '没有找到这个种植标准',
  stage: '没有找到这个周期',
  work: '没有找到这个农事操作',
}
