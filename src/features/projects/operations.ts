import { openOperation, personalOperation } from '@/shell/operation'

const projects = { server: 'app', path: '/getrich/api' } as const

/** A buyer looks for growers: what a mu costs and brings, in yuan, and how many mu one grower takes at least. */
export interface PlantingProject {
  id: number
  dingDan: string
  /** A path on the host of fixed pictures. */
  bigImage: string
  /** When growers can subscribe, as a text. */
  startTime: string
  touRu: number
  shouYi: number
  lowpurchase: number
  /** 1 before growers can subscribe, 2 as long as they can, and 3 afterwards. */
  orderstate: 1 | 2 | 3
  /** Set where the user has subscribed. */
  isQinggou?: number | null
}

/** The first screen, a page of premium projects, or a page of past ones. */
export type ProjectPage = 't' | 't2' | 't3'

/** Pages count from 1. A list beyond its last page is missing. */
export const listPlantingProjects = openOperation<
  { pagetype: ProjectPage; pageIndex: number },
  { immediate?: PlantingProject[]; boutique?: PlantingProject[]; lastTime?: PlantingProject[] }
>({ ...projects, key: '301' })

export interface ProjectDetail extends PlantingProject {
  /** How many mu are still to be had. */
  qiangGou: number
  contentImg: string
  demand: string
  rushT: string
  returns: string
  /** What the user has subscribed. */
  name: string | null
  phone: string | null
  panicarea: number | null
}

export const getPlantingProject = openOperation<{ richApiId: string }, { getMoneyById: ProjectDetail }>({
  ...projects,
  key: '30101',
  user: 'uid',
})

/** Reserves so many mu for the user. */
export const rushSubscribeProject = personalOperation<
  { name: string; phone: string; richApiId: string; panicarea: number | string },
  string
>({ ...projects, key: '30102', user: 'uid', changes: 'once' })
