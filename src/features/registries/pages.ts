/*
 * Ties the addresses of the registry pages to their titles and components. One component serves
 * all four searches and another all four registrations, and the `registry` prop tells them which
 * is meant.
 */
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * A function, so that the component is loaded only when a page asks for it.
 */
const search = () => import('./RegistrySearchPage.vue')
const registration = () => import('./RegistrationPage.vue')

/**
 * Each `example` has to use the parameter that its entry in `registrations` reads: `p` for
 * pesticides, `name` for enterprises, `id` for the other two.
 */
export const pages = {
  'pages/services/search/Integratedquery/Integratedquery': { title: '综合查询', page: () => import('./HubPage.vue') },

  'pages/services/search/seed/seed': { title: '种子查询', page: search, props: { registry: 'seeds' } },
  'pages/services/search/pesticides/pesticides': {
    title: '农药查询',
    page: search,
    props: { registry: 'pesticides' },
  },
  'pages/services/search/chemical/chemical': { title: '化肥查询', page: search, props: { registry: 'fertilisers' } },
  'pages/services/search/Integratedquery/enterprisequery/enterprisequery': {
    title: '企业查询',
    page: search,
    props: { registry: 'enterprises' },
  },

  'pages/services/search/seed/seedApp': {
    title: '种子详情页面',
    page: registration,
    props: { registry: 'seeds' },
    example: { query: { id: '1001' } },
  },
  'pages/services/search/pesticides/pesticidesApp': {
    title: '农药详情',
    page: registration,
    props: { registry: 'pesticides' },
    example: { query: { p: '2001' } },
  },
  'pages/services/search/chemical/chemicalApp': {
    title: '化肥详情页面',
    page: registration,
    props: { registry: 'fertilisers' },
    example: { query: { id: '3001' } },
  },
  'pages/services/search/Integratedquery/enterprisequery/enterpriseInfo/enterpriseInfo': {
    title: '企业详情',
    page: registration,
    props: { registry: 'enterprises' },
    example: { query: { name: '寿光畦丰种业有限公司' } },
  },
} satisfies PageRecords
