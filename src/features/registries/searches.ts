import { openPage } from '@/runtime/pages/stack'
import { RequestFailed } from '@/runtime/phone/http'
import {
  searchEnterpriseRegistry,
  searchFertilizerRegistry,
  searchPesticideRegistry,
  searchSeedRegistry,
  type Registry,
} from './operations'
import { said } from './said'

/** How something registered stands in a list, and what a tap does. */
export interface FoundRow {
  title: string
  /** Each behind its label, where it has one. */
  lines: [label: string, value: string][]
  open: () => unknown
}

interface RegistrySearch {
  /** What is looked for. */
  name: string
  /** Stands there while the registry is asked. */
  waiting: string
  /** Names a history of what was searched here. */
  tag?: string
  /** Without a text, the registry isn't asked. */
  needsText?: true
  find: (keyword: string) => Promise<FoundRow[]>
}

export const searches: Record<Registry, RegistrySearch> = {
  seeds: {
    name: '种子',
    waiting: '加载中',
    tag: 'tag_seed_add',
    find: async (keyword) =>
      ((await said(searchSeedRegistry, { keyword })) ?? []).map((seed) => ({
        title: seed.name,
        lines: [
          ['审定编号：', seed.code],
          ['作物种类：', seed.type],
          ['申请单位：', seed.fac_name],
          ['审定单位：', seed.sd_name],
          ['审定年份：', seed.sd_year],
        ],
        open: () => openPage('/pages/services/search/seed/seedApp', { id: seed.id }),
      })),
  },
  pesticides: {
    name: '农药',
    waiting: '加载中',
    find: async (keyword) =>
      ((await said(searchPesticideRegistry, { keyword })) ?? []).map((pesticide) => ({
        title: pesticide.name,
        lines: [
          ['登记证号:', pesticide.code],
          ['生产厂家:', pesticide.fac_name],
          ['毒性:', pesticide.toxicity],
          ['有效期：', `${pesticide.sdate ?? ''}~${pesticide.edate ?? ''}`],
          ['地址:', pesticide.fac_address],
        ],
        open: () => openPage('/pages/services/search/pesticides/pesticidesApp', { p: pesticide.id }),
      })),
  },
  fertilisers: {
    name: '化肥',
    waiting: '加载中',
    find: async (keyword) =>
      ((await said(searchFertilizerRegistry, { keyword })) ?? []).map((fertiliser) => ({
        title: fertiliser.sname,
        lines: [
          ['登记证号:', fertiliser.code],
          ['肥料通用名：', fertiliser.sname],
          ['生产企业：', fertiliser.fac_name],
          ['试用作物：', fertiliser.dosage],
          ['产品形态：', fertiliser.corp],
          ['技术指标：', fertiliser.tech],
        ],
        open: () => openPage('/pages/services/search/chemical/chemicalApp', { id: fertiliser.id }),
      })),
  },
  enterprises: {
    name: '企业',
    waiting: '请稍后',
    needsText: true,
    find: async (keyword) => {
      const hits = (await said(searchEnterpriseRegistry, { keyword })) ?? []
      // The registry writes this where it has lost something, and then nothing of its answer can be relied on.
      if (JSON.stringify(hits).includes('null')) throw new RequestFailed()
      return hits.map(({ name, row1, row2, row3 }) => ({
        title: name,
        lines: [row1, row3, row2].map((value) => ['', value]),
        open: () =>
          openPage('/pages/services/search/Integratedquery/enterprisequery/enterpriseInfo/enterpriseInfo', { name }),
      }))
    },
  },
}
