/*
 * Lists the greenhouse pages by address, each with its bar settings and a function that imports
 * its component. The import runs when that function is called, so reading the list loads no page.
 * `needsUser` marks the pages that require a signed-in user, and `example` gives a sample query
 * for an address that takes parameters.
 */
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * `satisfies` checks the entries against `PageRecords` but keeps the exact addresses in the type,
 * which an annotation would widen.
 */
export const pages = {
  // Greenhouses, and what is bound to them
  'pages/wlServices/wlindex/wlIndexNew': {
    title: '稷岚·青庐',
    titleBar: 'transparent',
    barColor: '#2e96eb',
    // A guest may open this list: it then offers the login and requests no greenhouses.
    page: () => import('./list/GreenhousesPage.vue'),
  },
  'pages/wlServices/agricultural/Addshed/newAddshed': {
    needsUser: true,
    title: '添加大棚',
    barColor: '#ffffff',
    // The `id` here has the form of a controller's device id, not of a greenhouse id such as 101.
    page: () => import('./creation/CreationPage.vue'),
    example: { query: { id: 'QL2607000311' } },
  },
  'pages/wlServices/wlindex/wlIndex': {
    title: '物联网',
    titleBar: 'transparent',
    barColor: '#2e96eb',
    page: () => import('./list/OlderGreenhousesPage.vue'),
  },
  'pages/wlServices/agricultural/Addshed/Addshed': {
    needsUser: true,
    title: '添加大棚',
    page: () => import('./creation/OlderCreationPage.vue'),
  },
  'pages/wlServices/agricultural/agricultural': { title: '农业物联网', page: () => import('./demo/EntryPage.vue') },
  'pages/wlServices/agricultural/Internet/Internet': {
    titleBar: 'transparent',
    page: () => import('./demo/DemoGreenhousesPage.vue'),
  },
  'pages/wlServices/agricultural/Inside/addFertigation': {
    needsUser: true,
    title: '绑定水肥一体化设备',
    barColor: '#226bb9',
    // `id` names the machine and `dpid` the greenhouse. The key is in lower case, unlike `dpId` of
    // the calibration page, and query keys are case-sensitive.
    page: () => import('./fertigation/FertigationPage.vue'),
    example: { query: { id: 'SF2607000021', dpid: '101' } },
  },
  'pages/wlServices/agricultural/webView/webView': {
    title: '网页链接',
    barColor: '#226bb9',
    page: () => import('./fertigation/WebPage.vue'),
  },
  'pages/wlServices/agricultural/equipment/equipment': {
    needsUser: true,
    title: '添加设备',
    barColor: '#226bb9',
    page: () => import('./binding/BindingPage.vue'),
    example: { query: { id: '104' } },
  },

  // One greenhouse
  'pages/wlServices/agricultural/Inside/newInside': {
    needsUser: true,
    title: '物联网',
    navigation: 'custom',
    // The newer list opens this page with the greenhouse's id, as in `newInside?id=103`.
    page: () => import('./control/ControlPage.vue'),
    example: { query: { id: '101' } },
  },
  'pages/wlServices/agricultural/device/device': {
    needsUser: true,
    title: '设备测试时间',
    barColor: '#ffffff',
    // Both ids are needed, because `saveRelayDefault` stores a run time under the device and the
    // greenhouse.
    page: () => import('./calibration/CalibrationPage.vue'),
    example: { query: { did: 'QL2503000101', dpId: '101' } },
  },
  'pages/wlServices/agricultural/Intelligent/Intelligent': {
    needsUser: true,
    title: '智能配置',
    // `gh_is_auto` hands over the greenhouse's automation switch as text; 1 means that its rules
    // may act.
    page: () => import('./automation/RuleListPage.vue'),
    example: { query: { id: '102', gh_is_auto: '1' } },
  },
  'pages/wlServices/agricultural/addRule/addRule': {
    needsUser: true,
    title: '添加智能规则',
    barColor: '#2b86e8',
    page: () => import('./automation/RuleEditorPage.vue'),
    example: { query: { id: '102' } },
  },
  'pages/wlServices/agricultural/Control/Control': {
    needsUser: true,
    title: '添加智能规则',
    // Has the same title as the rule editor above, so only the address tells the two apart.
    page: () => import('./automation/WateringRulePage.vue'),
  },
  'pages/wlServices/agricultural/Insidedata/Insidedata': {
    title: '数据',
    barColor: '#ffffff',
    page: () => import('./ReadingsChartPage.vue'),
  },
  'pages/wlServices/agricultural/voice/voice': {
    title: '语音指令',
    barColor: '#4885EE',
    page: () => import('./voice/VoiceHelpPage.vue'),
  },
  'pages/wlServices/agricultural/Inside/Inside': {
    needsUser: true,
    title: '物联网',
    titleBar: 'transparent',
    barColor: '#2eb4ff',
    // Can also be reached without an id; the page then says so and leads to the newer list.
    page: () => import('./older/OlderControlPage.vue'),
    example: { query: { id: '101' } },
  },
  'pages/wlServices/agricultural/ExampleInside/ExampleInside': {
    title: '设备演示页',
    titleBar: 'transparent',
    // Needs no user, since its taps only bring up notices and no relay command is sent.
    page: () => import('./older/DemoPage.vue'),
  },
} satisfies PageRecords
