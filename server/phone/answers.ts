import { checkAppUpdate } from '../../src/shell/operations'
import { amount, answer, Refusal } from '../answer'
import { settings } from '../settings'
import { loginProviderAnswers } from './loginProviders'
import { paymentAnswers } from './payments'
import { placeAnswers } from './places'
import { webPageAnswers } from './webPages'

/** What a browser lacks of a phone, and the packages in which the app comes to one. */
export const phoneAnswers = [
  ...loginProviderAnswers,
  ...paymentAnswers,
  ...placeAnswers,
  ...webPageAnswers,

  answer(checkAppUpdate, ({ fields }) => {
    const { appUpdate } = settings
    if (!appUpdate || Number(appUpdate.version) <= amount(fields.version || '0')) throw new Refusal(0, '已是最新版本')
    return { list: [appUpdate] }
  }),
]
