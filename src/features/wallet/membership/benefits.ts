/** What only members get, as the app has it; the pictures are names on the image host. */
export const memberBenefits = [
  { picture: 'currency.png', title: '每日送币', text: '每天签到领5岚币' },
  { picture: 'bean.png', title: '开通送豆', text: '开通就到账' },
  { picture: 'coins.png', title: '开通送币', text: '开通就到账' },
]

/** What every user has, and a new member may not know yet. */
export const openBenefits = [
  { picture: 'planting.png', title: '种植管理', text: '标准和农事日程' },
  { picture: 'query.png', title: '渠道查询', text: '查附近渠道商' },
  { picture: 'market.png', title: '市场行情', text: '每日价格' },
  { picture: 'experts.png', title: '专家咨询', text: '有问题找专家' },
  { picture: 'trace.png', title: '产品追溯', text: '一站式追溯' },
  { picture: 'comprehensive.png', title: '综合查询', text: '查农资和企业登记' },
  { picture: 'supply.png', title: '产品供求', text: '看供求信息' },
  { picture: 'management.png', title: '企业管理', text: '企业资料' },
  { picture: 'things.png', title: '物联网', text: '远程管大棚' },
]
