import { personalOperation } from '@/shell/operation'

/** What earns beans. */
export type GrantTag = 'task_get_nong_bean' | 'sign_get_nong_bean'

/** Credits the beans that an action has earned; asked again, it gives nothing more. */
export const grantBeans = personalOperation<{ businessTag: GrantTag }, string>({
  server: 'app',
  path: '/account/api',
  key: '2003',
  user: 'uid',
  changes: 'once',
})
