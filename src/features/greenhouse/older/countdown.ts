/** How long something still runs, in the largest unit only: a number and its unit. */
export function countdown(seconds: number): [number, string] {
  const minutes = Math.floor(seconds / 60)
  const hours = Math.floor(minutes / 60)
  if (hours > 24) return [Math.floor(hours / 24), '天后']
  if (minutes > 60) return [hours, '小时后']
  return minutes ? [minutes, '分钟后'] : [seconds, '秒后']
}
