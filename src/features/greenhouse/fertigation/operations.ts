import { personalOperation } from '@/shell/operation'

/** Answers with code 3 for a machine that can't be bound, and with 902 for one that another user has bound. */
export const bindFertigationMachine = personalOperation<
  { device_id: string; greenhouse_id: string; url_config: ''; equipment_name: string },
  string
>({ server: 'iot', path: '/integration/api', key: 5001, user: 'user_id', untimed: true, changes: 'repeatable' })
