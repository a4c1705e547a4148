import type { PageTile } from '@/components/TileGrid.vue'

/** Every service of the services front. */
export const services: { heading: string; tiles: PageTile[] }[] = [
  {
    heading: '种植管理',
    tiles: [
      { name: '种植产品', picture: 'products', page: '/pages/services/myplant/standard/standard' },
      { name: '种植标准', picture: 'standards', page: '/pages/services/myplant/mystandardlist/mystandardlist' },
      { name: '地块管理', picture: 'plots', page: '/pages/services/service/base/base' },
      { name: '种植任务', picture: 'tasks', page: '/pages/task/todayTask' },
      { name: '种植追溯', picture: 'tracing', page: '/pages/plant/product/product' },
      { name: '种植计算器', picture: 'abacus', page: '/pages/plant/Plantingcost/Plantingcost' },
    ],
  },
  {
    heading: '企业管理',
    tiles: [
      {
        name: '流通计算器',
        picture: 'truck',
        page: '/pages/services/businessmanagement/Currentcost/Currentcost',
      },
      { name: '致富', picture: 'projects', page: '/pages/Question/gitrich/zhifu' },
      { name: '物联商城', picture: 'shop', page: '/pages/index/connect' },
    ],
  },
  {
    heading: '信息服务',
    tiles: [
      { name: '公告通知', picture: 'notices', page: '/pages/services/search/notice/notice' },
      { name: '市场行情', picture: 'prices', page: '/pages/market/marketList' },
      { name: '我的订阅', picture: 'subscriptions', page: '/pages/market/marketList' },
      { name: '市场查询', picture: 'markets', page: '/pages/market/supermarket/supermarket' },
    ],
  },
  {
    heading: '查询服务',
    tiles: [
      { name: '产品查询', picture: 'crops', page: '/pages/services/search/Integratedquery/raisecrops/raisecrops' },
      { name: '病虫害查询', picture: 'symptoms', page: '/pages/services/search/symptom/symptom' },
      { name: '种子查询', picture: 'seeds', page: '/pages/services/search/seed/seed' },
      { name: '化肥查询', picture: 'fertilisers', page: '/pages/services/search/chemical/chemical' },
      { name: '农药查询', picture: 'pesticides', page: '/pages/services/search/pesticides/pesticides' },
      {
        name: '企业查询',
        picture: 'enterprises',
        page: '/pages/services/search/Integratedquery/enterprisequery/enterprisequery',
      },
      { name: '政策查询', picture: 'policies', page: '/pages/services/search/policy/policy' },
      { name: '农技指导', picture: 'techniques', page: '/pages/services/search/guidance/techniguidancess' },
      { name: '市场查询', picture: 'markets', page: '/pages/market/supermarket/supermarket' },
      { name: '综合查询', picture: 'search', page: '/pages/services/search/searchall/searchall' },
      { name: '语音查询', picture: 'voice', page: '/pages/Guidepage/Guidepage1' },
    ],
  },
  {
    heading: '专家服务',
    tiles: [
      {
        name: '果树专家',
        picture: 'fruit-trees',
        page: '/pages/Question/expert/Concerned/Concerned',
        query: { id: 1 },
      },
      { name: '蔬菜专家', picture: 'vegetables', page: '/pages/Question/expert/Concerned/Concerned', query: { id: 2 } },
      {
        name: '植保专家',
        picture: 'plant-protection',
        page: '/pages/Question/expert/Concerned/Concerned',
        query: { id: 3 },
      },
      { name: '土壤专家', picture: 'soil', page: '/pages/Question/expert/Concerned/Concerned', query: { id: 4 } },
      { name: '圈子', picture: 'community', page: '/pages/quan/allquan/allquan' },
    ],
  },
  {
    heading: '会员服务',
    tiles: [
      { name: '会员', picture: 'membership', page: '/pages/currency/members/members' },
      { name: '账户', picture: 'account', page: '/pages/my/account/account' },
    ],
  },
]
