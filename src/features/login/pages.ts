/*
 * Maps the routes of login, phone binding and invitation to their components and settings. Each
 * component is imported when its `page` function is called, and `satisfies` checks the records
 * against `PageRecords` while their literal keys stay known to the compiler.
 */
import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  'pages/login/login': {
    title: '用户登录',
    page: () => import('./LoginPage.vue'),
    example: { signedOut: true },
  },
  'pages/login/bindingphone/bindingphone': {
    title: '绑定手机号',
    page: () => import('./BindPhonePage.vue'),
    example: { query: { id: '100001' } },
  },

  // Where a friend's invitation leads
  'pages/H5ShareView/LoginShow/LoginShow': {
    titleBar: 'none',
    background: '#ffffff',
    page: () => import('./InvitationPage.vue'),
    example: { query: { code: '255T', activeId: '102' }, signedOut: true },
  },

  // The greenhouse front's own ways in
  'pages/my/my_login/my_login': {
    title: '用户登录',
    titleBar: 'transparent',
    barColor: '#2EB4FF',
    page: () => import('./LoginChooserPage.vue'),
    example: { signedOut: true },
  },
  'pages/my/my_login/jilan_login/jilan_login': {
    page: () => import('./DeviceLoginPage.vue'),
    example: { signedOut: true },
  },
  'pages/my/my_login/bindingphone/bindingphone': {
    title: '绑定手机号',
    // The same component serves the other binding route as well; the prop below is what lets it
    // tell the two apart.
    page: () => import('./BindPhonePage.vue'),
    props: { isGreenhouseFront: true },
    example: { query: { id: '100001' } },
  },
} satisfies PageRecords
