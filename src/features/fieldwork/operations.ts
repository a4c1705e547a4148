import { personalBareOperation, personalOperation } from '@/shell/operation'
import type { PictureNameList } from '@/shell/pictures'

const plant = { server: 'app', path: '/plant/api', user: 'uid' } as const
const task = { server: 'app', path: '/task/api', user: 'uid' } as const

/** One to-do item of a planting's schedule. */
export interface FarmTask {
  taskid: number | string
  title: string
  content: string
  /** Its picture's path on the image host. */
  img: string
  /** When the work begins and ends, as the servers write it. */
  time: string
  finish_time?: string
  /** 0 to do, 1 done, 2 not started; a number or its digit. */
  task_status: number | string
  /** Its last day has passed, and it wasn't signed off when the servers told of it. */
  is_overdue?: boolean
  comple_pic: PictureNameList | null
  /** When it was signed off. */
  comple_time?: string
  /** What its standard says of it: how long it takes, every how many days it is done again, and with which machine. */
  hours?: number | null
  cycle?: number | null
  machine?: string | null
  /** The farm operation's name; only the tasks of a schedule's stages carry it. */
  oper_opion?: string
}

/** How much is to do, and what was earned for it since Monday. */
export interface TaskOverview {
  todaytask_num: number
  week_task_num: number
  week_get_point: number
}

export const getTaskOverview = personalBareOperation<object, { task_overview: TaskOverview }>({ ...task, key: '90' })

/** What is to be done on one plot. */
export interface PlotTasks {
  massif_id: number
  massif_name: string
  taskList: FarmTask[]
}

/** What is due today and, since the newest comes first, what was to be done lately and hasn't been. */
export const listTodayTasks = personalBareOperation<
  object,
  { todayTaskInfoList: PlotTasks[]; overdueTaskInfoList?: PlotTasks[] }
>({ ...task, key: '901' })

export const loadFarmTask = personalBareOperation<{ taskid: FarmTask['taskid'] }, { taskInfo: FarmTask | '' }>({
  ...plant,
  key: 60101,
})

/** The user is rewarded for it once, however often it is sent. */
export const signOffFarmTask = personalOperation<{ taskid: FarmTask['taskid'] }, string>({
  ...plant,
  key: '60102',
  changes: 'repeatable',
})

export const attachFarmTaskPhotos = personalOperation<{ taskId: FarmTask['taskid']; imgSrc: PictureNameList }, string>({
  ...plant,
  key: '60104',
  changes: 'repeatable',
})
