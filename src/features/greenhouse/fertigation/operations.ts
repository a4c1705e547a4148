import { personalOperation } from '@/shell/operation'

/** Refuses with 3 what can't be bound, and with 902 what somebody else has bound. */
export const bindFertigationMachine = personalOperation<
  { device_id: string; greenhouse_id: string; url_config: ''; equipment_name: string },
  string
>({ server: 'iot', path: '/integration/api', key: 5001, user: 'user_id', untimed: true, changes: 'repeatable' })
