/*
 * Maps the addresses of the profile and enterprise pages to their titles, options and components.
 * Each component is imported inside a function, so its code is fetched only when that function is
 * called. `satisfies` checks the records against `PageRecords` and still keeps the exact addresses
 * as keys of the type.
 */
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * Two addresses share this record, one of them with `hasMall` added, so a change here reaches
 * both. Without `as const`, `forOutsiders` would widen to `boolean` in this separate constant.
 */
const landingPage = {
  forOutsiders: true as const,
  page: () => import('./enterprise/LandingPage.vue'),
  example: { query: { qiyeId: '101', uid: '100001' } },
}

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
  'pages/my/my': { title: '个人中心', navigation: 'custom', page: () => import('./MePage.vue') },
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
  'pages/H5ShareView/EnterpriseShow/enterpriseH5Show/enterpriseH5Show': { ...landingPage, props: { hasMall: true } },
  'pages/H5ShareView/enterpriseMIniShow/enterpriseMIniShow': landingPage,
  'pages/my/Aboutus/Aboutus': { title: '关于我们', page: () => import('./AboutPage.vue') },
} satisfies PageRecords
