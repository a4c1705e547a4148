import { openStandardEditor } from '@/features/standards/editing/editors'
import { isFinished } from '@/features/plantings/plantingList'
import type { Planting } from '@/features/plantings/operations'
import { getBatchTraceInfo } from '@/features/traceability/batches/operations'
import { tracePage } from '@/features/traceability/batches/tracePage'
import { whyNoCodes } from '@/features/traceability/batches/whyNoCodes'
import { confirm, tellUser } from '@/runtime/feedback/dialog'
import { openPage } from '@/runtime/pages/stack'
import { fetchResult } from '@/shell/ask'
import { orSayWhy } from '@/shell/orSayWhy'
import { cropPicture } from '@/shell/pictures'
import type { EnterpriseStandard, Mall } from '../operations'
import { briefOf, enterprisePicture, landingPage, linkTo, type OwnEnterprise } from './ownEnterprise'

/** Something of a farm that its owner shows to others. */
export interface Shown {
  name: string
  /** Stands below the name. */
  note: string
  picture: string
  /** Heads the sheet with the ways to share it. */
  heading: string
  title: string
  text: string
  /** '' where there is nothing to open yet; the user has been told. */
  link: () => string | Promise<string>
  /** Opens what the app knows about it. */
  open?: () => void
}

export interface Section {
  title: string
  /** The section as a whole, where it can be shared. */
  whole?: Shown
  /** Missing where the section has no list. */
  parts?: Shown[]
}

export const showEnterprise = (enterprise: OwnEnterprise, user: string): Shown => ({
  name: enterprise.enterprisename,
  note: briefOf(enterprise),
  picture: enterprisePicture(enterprise.farmlogo),
  heading: '分享我的企业',
  title: `稷岚-${enterprise.enterprisename}`,
  text: briefOf(enterprise),
  link: () => linkTo(enterprise.id, user),
  open: () => void openPage(landingPage, { qiyeId: enterprise.id, uid: user }),
})

/** How many plantings stand in a section. */
const most = 3

/** Where a thing has no page of its own for buyers, its link leads to that of the farm. */
export function sectionsOf(
  enterprise: OwnEnterprise,
  user: string,
  { info, mall }: Mall,
  plantings: Planting[],
  standards: EnterpriseStandard[],
): Section[] {
  const link = () => linkTo(enterprise.id, user)
  const shopLink = () => `${link()}&mall=1`
  const farm = enterprise.enterprisename

  const shop: Shown = {
    ...showEnterprise(enterprise, user),
    heading: '分享我的商城',
    name: info.sname,
    title: `稷岚-${info.sname}`,
    text: `欢迎访问${farm}，看看我们在卖什么`,
    link: shopLink,
    open: () => void openPage(landingPage, { qiyeId: enterprise.id, uid: user, mall: 1 }),
  }
  const goods = mall.map(({ title, image, favourPrice }) => ({
    name: title,
    note: `${favourPrice}元/kg`,
    picture: cropPicture(image),
    heading: '分享我的商品',
    title: `稷岚-${farm}的${title}`,
    text: `${farm}有${title}，点开看价格和联系方式`,
    link: shopLink,
  }))

  const named = plantings.filter(({ batch_name }) => batch_name)
  const growing = named.slice(0, most).map((planting) => ({
    name: planting.plant_name,
    note: planting.plant_growth_name,
    picture: cropPicture(planting.thumb),
    heading: '分享我的产品种植',
    title: `稷岚-${planting.batch_name}`,
    text: `产品${planting.plant_name}采用${Number(planting.product_type) === 1 ? '云库标准' : '个人标准'}种植,批次为${planting.batch_name}。点开了解${farm}`,
    link,
    open: () =>
      void openPage('/pages/plant/plantdetail/Productdetails/Productdetails', { plant_id: planting.plant_id }),
  }))
  const traced = named
    .filter(isFinished)
    .slice(0, most)
    .map((planting) => ({
      name: planting.plant_name,
      note: `已完成种植 ${planting.all_days}天完成`,
      picture: cropPicture(planting.thumb),
      heading: '分享我的产品追溯',
      title: `稷岚-${planting.plant_name}-种植追溯信息`,
      text: `${planting.plant_name}采用稷岚追溯系统，从播种到采收，每项农事都能查到`,
      link: () => traceLink(planting),
      open: () => void openPage('/pages/plant/product/productApp', { plant_id: planting.plant_id }),
    }))

  const ownStandards = standards.map(({ id, product_id, thumb_1, name, productname, type, envir_type }) => ({
    name,
    note: `${envir_type} ${type}`,
    picture: cropPicture(thumb_1),
    heading: '分享我的产品标准',
    title: `稷岚-${productname}-${type}${envir_type}种植标准`,
    text: `${productname}采用了,稷岚标准库所提供的${type},${envir_type}等专业标准进行种植。点开了解${farm}`,
    link,
    open: () => void openStandardEditor({ productid: product_id, name: productname, image: thumb_1 }, { sid: id }),
  }))

  return [
    { title: '秀企业', whole: showEnterprise(enterprise, user) },
    // Without goods there is no shop to show.
    ...(goods.length ? [{ title: '秀商城', whole: shop, parts: goods }] : []),
    { title: '秀种植', parts: growing },
    { title: '秀标准', parts: ownStandards },
    { title: '秀追溯', parts: traced },
  ]
}

/** Only of a batch that has codes and stands on the shelf do buyers see how it grew. */
async function traceLink({ plant_id, plant_name }: Planting): Promise<string> {
  const trace = await orSayWhy(fetchResult(getBatchTraceInfo, { plant_id }))
  if (trace?.finish_state === 1) return tracePage(trace)
  if (trace?.finish_state === 3) void tellUser(`这批${plant_name}已下架，买家查不到它的农事`)
  else if (trace?.finish_state === 2) void offerCodes(plant_id, plant_name)
  else if (trace) void tellUser(whyNoCodes(trace))
  return ''
}

async function offerCodes(plantInfoId: Planting['plant_id'], crop: string) {
  if (await confirm({ text: `这批${crop}还没有追溯码，买家查不到它的农事`, confirmText: '去激活' })) {
    void openPage('/pages/plant/product/productRelise/productRelise', { plantInfoId, state: 2 })
  }
}
