import { personalOperation } from '@/shell/operation'

/** Credits the beans that an action has earned; asked again, it gives nothing more. */
export const grantBeans = personalOperation<{ businessTag: 'task_get_nong_bean' }, string>({
  server: 'app',
  path: '/account/api',
  key: '2003',
  user: 'uid',
})
