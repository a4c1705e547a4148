/** How the flat list shows its tasks. */
interface DisplayMode {
  /** Only the tasks in this state show. */
  state?: 0 | 1
  hasTime?: true
  /** The text under the title is introduced as what is asked for. */
  hasRequirement?: true
  /** A tap on the picture opens the task, as one on its text does. */
  pictureOpens?: true
  /** What every task without a photo is called. Otherwise that depends on its state, and can be acted on. */
  unphotographed?: '未开始' | '已完成'
}

/** By the number in `showType`. */
export const displayModes: DisplayMode[] = [
  { pictureOpens: true },
  { pictureOpens: true, hasRequirement: true, state: 0 },
  { pictureOpens: true, hasRequirement: true, hasTime: true, state: 1 },
  { pictureOpens: true, hasRequirement: true, hasTime: true, unphotographed: '未开始' },
  { hasRequirement: true, hasTime: true, unphotographed: '已完成', state: 1 },
  { hasRequirement: true, hasTime: true, unphotographed: '已完成' },
]
