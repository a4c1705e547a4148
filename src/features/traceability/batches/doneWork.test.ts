/*
 * Checks that `lateText` compares days, not hours, and names both days only for late work.
 */
import { expect, test } from 'vitest'
import { lateText } from './doneWork'

test.each([
  ['2027-06-05 18:00:00', '2027-06-05 19:30:00', ''],
  ['2027-06-05 18:00:00', '2027-06-04 08:00:00', ''],
  ['2027-06-05 18:00:00', '2027-06-12 08:00:00', '计划6月5日，6月12日签做'],
  [undefined, '2027-06-12 08:00:00', '计划6月3日，6月12日签做'],
])('work that was to be done by %s and is signed off at %s reads %j', (finish_time, comple_time, text) => {
  // The row without `finish_time` falls back on `time`, hence 6月3日.
  const task = { taskid: 1, title: '', content: '', img: '', task_status: 1, comple_pic: '' }
  expect(lateText({ ...task, time: '2027-06-03 08:00:00', finish_time, comple_time })).toBe(text)
})
