import type { PageRecords } from '@/runtime/pages/registry'
import { tappedNotice } from './help/notice'

export const pages = {
  'pages/my/cloud_me': {
    title: '个人中心·稷岚云',
    navigation: 'custom',
    page: () => import('./MeTabPage.vue'),
  },
  'pages/my/configuration': {
    title: '个人信息',
    needsUser: true,
    page: () => import('./settings/SettingsPage.vue'),
  },
  'pages/my/help/help': { title: '帮助', page: () => import('./help/NoticesPage.vue'), props: { kind: 'help' } },
  'pages/services/search/notice/notice': {
    title: '公告通知',
    pullDownRefresh: true,
    page: () => import('./help/NoticesPage.vue'),
    props: { kind: 'announcements' },
  },
  'pages/my/help/cloud_help': { title: '功能介绍', page: () => import('./help/FeaturesPage.vue') },
  'pages/services/search/notice/noticeApp': {
    title: '公告通知详情',
    page: () => import('./help/NoticePage.vue'),
    example: {
      handedOver: tappedNotice.with({
        title: '怎么添加设备',
        product_name: '稷岚云',
        sendDate: '2026-12-20',
        content: '<ol><li>打开“设备”页，点上方的“添加设备”。</li><li>对准设备上的二维码扫一扫。</li></ol>',
      }),
    },
  },
  'pages/my/my': { title: '个人中心', navigation: 'custom', page: () => import('./MePage.vue') },
  'pages/my/subscribe/subscribe': {
    title: '我的订阅',
    needsUser: true,
    page: () => import('./SubscriptionsPage.vue'),
  },
  'pages/services/businessmanagement/enterprise/enterprise': {
    title: '预览',
    needsUser: true,
    page: () => import('./enterprise/EnterprisePage.vue'),
  },
  'pages/services/businessmanagement/enterprise/addenterprise': {
    title: '创建企业',
    needsUser: true,
    page: () => import('./enterprise/NewEnterprisePage.vue'),
  },
  'pages/my/newEnterpriseShow/newEnterpriseShow': {
    title: '企业秀秀',
    needsUser: true,
    page: () => import('./enterprise/EnterpriseCodePage.vue'),
  },
  'pages/my/Enterpriseshow/Enterpriseshow': {
    title: '企业秀秀',
    needsUser: true,
    page: () => import('./enterprise/ShowcasePage.vue'),
  },
  'pages/H5ShareView/EnterpriseShow/enterpriseH5Show/enterpriseH5Show': {
    forOutsiders: true,
    page: () => import('./enterprise/LandingPage.vue'),
    example: { query: { qiyeId: '101', uid: '100001' } },
  },
  'pages/services/businessmanagement/Currentcost/Currentcost': {
    title: '流通成本计算器',
    barColor: '#ffffff',
    page: () => import('./circulation/CirculationPage.vue'),
  },
  'pages/my/Aboutus/Aboutus': { title: '关于我们', page: () => import('./AboutPage.vue') },
} satisfies PageRecords
