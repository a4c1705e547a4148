import { checkAppUpdate } from '../../src/shell/operations'
import { handle } from '../handler'
import { amount } from '../fields'
import { Refusal } from '../refusal'
import { settings } from '../settings'
import { loginProviderHandlers } from './loginProviders'
import { paymentHandlers } from './payments'
import { placeHandlers } from './places'
import { webPageHandlers } from './webPages'

/** What a browser lacks of a phone, and the packages in which the app comes to one. */
export const phoneHandlers = [
  ...loginProviderHandlers,
  ...paymentHandlers,
  ...placeHandlers,
  ...webPageHandlers,

  handle(checkAppUpdate, ({ fields }) => {
    const { appUpdate } = settings
    if (!appUpdate || Number(appUpdate.version) <= amount(fields.version || '0')) throw new Refusal(0, '已是最新版本')
    return { list: [appUpdate] }
  }),
]
