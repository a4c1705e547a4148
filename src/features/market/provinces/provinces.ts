import { openOverlay } from '@/runtime/feedback/overlay'

/** The provinces by their short names, as the servers know them. */
export const regions = [
  { name: '华东地区', provinces: ['山东', '江苏', '浙江', '福建', '江西', '安徽', '台湾'] },
  { name: '华南地区', provinces: ['广西', '广东', '海南'] },
  { name: '华中地区', provinces: ['河南', '湖南', '湖北'] },
  { name: '华北地区', provinces: ['河北', '内蒙', '山西'] },
  { name: '西北地区', provinces: ['宁夏', '青海', '新疆', '甘肃', '陕西'] },
  { name: '西南地区', provinces: ['四川', '云南', '贵州', '西藏'] },
  { name: '东北地区', provinces: ['吉林', '黑龙江', '辽宁'] },
]

export const nationwide = '全国'
/** The province for which the app shows prices by itself. */
export const homeProvince = '山东'

/** A province, or the whole country. */
export const chooseProvince = (present?: string): Promise<string | undefined> =>
  openOverlay(() => import('./ProvinceChooser.vue'), { present })
