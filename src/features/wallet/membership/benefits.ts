/** What a membership is good for; the pictures are names on the image host. */
export const benefits = [
  { picture: 'currency.png', title: '每日送币', text: '每日领5岚币' },
  { picture: 'bean.png', title: '每日送豆', text: '每日领5岚币' },
  { picture: 'planting.png', title: '种植管理', text: '几千套标准' },
  { picture: 'query.png', title: '渠道查询', text: '上万渠道' },
  { picture: 'market.png', title: '市场行情', text: '实时价格' },
  { picture: 'experts.png', title: '专家咨询', text: '有问题找专家' },
  { picture: 'trace.png', title: '产品追溯', text: '一站式追溯' },
  { picture: 'comprehensive.png', title: '综合查询', text: '会员任意查' },
  { picture: 'mall.png', title: '微商城', text: '每日领5岚币' },
  { picture: 'supply.png', title: '产品供求', text: '供求免费发' },
  { picture: 'management.png', title: '企业管理', text: 'erp免费用' },
  { picture: 'things.png', title: '物联网', text: '敬请期待' },
]

const notYet = ['产品供求', '企业管理', '物联网']

/** What a new member is told to look at; the daily coins and beans come by themselves. */
export const privileges = benefits
  .slice(2)
  .map((benefit) => (notYet.includes(benefit.title) ? { ...benefit, text: '敬请期待' } : benefit))
