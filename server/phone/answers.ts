import { loginProviderAnswers } from './loginProviders'

/** What a browser lacks of a phone. */
export const phoneAnswers = [...loginProviderAnswers]
