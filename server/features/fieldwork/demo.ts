/*
 * Fills the demo user's task list with six tasks placed relative to the current day in Shanghai,
 * so the picture stays the same whenever it is run. The ids are fixed, and the sample requests
 * rely on 102 and 103.
 */
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { farmTasks } from './tables'

/** Today's work and what lies around it: done, to do, not started. */
export async function fill(db: Database) {
  // Called with -1 and 10, it gives ten o'clock yesterday.
  const at = (day: number, hour: number) => shanghai().startOf('day').add(day, 'day').add(hour, 'hour').toDate()
  const task = (id: number, title: string, requirement: string, picture: string, day: number, hour: number) => ({
    id,
    userId: demoUser.id,
    title,
    requirement,
    picture: `/task/${picture}.png`,
    startsAt: at(day, hour),
    endsAt: at(day, hour + 2),
  })
  // Yesterday's tasks are already marked as rewarded, so rewardFarmWork passes over them.
  await db.insert(farmTasks).values([
    {
      ...task(101, '番茄整枝打杈', '去掉第一穗果以下的侧枝，伤口避开早晨的露水', 'pruning', -1, 8),
      signedOffAt: at(-1, 10),
      isRewarded: true,
      photos: 'task-pruned-tomatoes.jpg',
    },
    {
      ...task(102, '草莓棚除草', '清除垄沟里的杂草，带出棚外处理', 'weeding', -1, 14),
      signedOffAt: at(-1, 16),
      isRewarded: true,
    },
    task(103, '番茄滴灌', '每亩 8 方水，滴完检查末端滴头有没有堵', 'watering', 0, 7),
    task(104, '黄瓜追肥', '随水冲施高钾水溶肥，每亩 5 公斤', 'fertilizing', 0, 9),
    task(105, '草莓棚查蓟马', '每垄查 10 朵花，超过 2 头就换蓝板', 'scouting', 0, 15),
    task(106, '番茄采收', '果面八成红就采，带蒂轻放', 'harvesting', 1, 6),
  ])
}
