/*
 * Asks the registry that a page belongs to for one registration and arranges it as a headline, a
 * number and labelled facts. `said` fetches and parses the answer; a registry that knows nothing
 * gives undefined all the way through, while an unreadable answer throws.
 */
import type { Query } from '@/runtime/pages/link'
import {
  getEnterpriseRegistration,
  getFertilizerRegistration,
  getPesticideRegistration,
  getSeedRegistration,
  type Registry,
} from './operations'
import { said } from './said'

/** What a page shows of something registered. */
interface Registration {
  /**
   * Not always the name: seeds and enterprises put their `type` here, and the name stands
   * elsewhere.
   */
  headline: string
  /** Stands below it, behind a label of its own. */
  number: [label: string, value: string]
  /**
   * Texts as keys keep the order in which they are written, and a label used twice would lose its
   * first value.
   */
  facts: Record<string, string>
}

/** How each registry is asked for what a page was opened with. */
export const registrations: Record<Registry, (query: Query) => Promise<Registration | undefined>> = {
  seeds: async ({ id = '' }) => {
    // An empty answer becomes `[]`, so `seed` is undefined and so is the result.
    const [seed] = (await said(getSeedRegistration, { id })) ?? []
    return (
      seed && {
        headline: seed.type,
        number: ['登记证号：', seed.code],
        facts: {
          '公司名称：': seed.fac_name,
          '审定单位：': seed.sd_name,
          '品种名称：': seed.name,
          '是否转基因：': seed.transgene,
          '适应区域：': seed.matters,
          '产量表现：': seed.yield,
          '审定年份：': seed.sd_year,
        },
      }
    )
  },
  // The search opens this page with `p`, not `id`.
  pesticides: async ({ p: id = '' }) => {
    const [pesticide] = (await said(getPesticideRegistration, { id })) ?? []
    return (
      pesticide && {
        headline: pesticide.name,
        number: ['登记证号：', pesticide.code],
        facts: {
          '剂型：': pesticide.dosage,
          '毒性：': pesticide.toxicity,
          '总含量：': pesticide.total,
          '产品性能：': pesticide.tag_purpose,
          '注意事项：': pesticide.tag_matters,
          '传送和运输：': pesticide.tag_storage,
          '生产厂家：': pesticide.fac_name,
          '单位地址：': pesticide.fac_address,
          '联系人：': pesticide.fac_person,
          '联系电话：': pesticide.fac_tel,
          '有效期：': `${pesticide.sdate ?? ''} - ${pesticide.edate ?? ''}`,
        },
      }
    )
  },
  fertilisers: async ({ id = '' }) => {
    // Here `dosage` is the look and `corp` the crops, the other way round than among search
    // results.
    const [fertiliser] = (await said(getFertilizerRegistration, { id })) ?? []
    return (
      fertiliser && {
        headline: fertiliser.name,
        number: ['经营许可证：', fertiliser.code],
        facts: {
          '公司名称：': fertiliser.fac_name,
          '产品形态：': fertiliser.dosage,
          '适用作物：': fertiliser.corp,
          '技术指标：': fertiliser.tech,
        },
      }
    )
  },
  enterprises: async ({ name = '' }) => {
    // One object, not a list, and asked for by name, as search hits have no id.
    const enterprise = await said(getEnterpriseRegistration, { name })
    return (
      enterprise && {
        headline: enterprise.type,
        number: ['企业名称：', enterprise.name],
        facts: {
          '法人：': enterprise.person,
          '经营状态：': enterprise.status,
          '成立日期：': enterprise.create_date,
          '地址：': enterprise.address,
          '核准日期：': enterprise.approval_date,
          '注册号：': enterprise.create_code,
          '登记机关：': enterprise.create_org,
        },
      }
    )
  },
}
