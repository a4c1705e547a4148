import { openPage } from '@/runtime/pages/stack'
import { $validateAuth } from '@/shell/rights'
import type { ExpertProfile } from '../operations'

/** Opens the form for a question to this expert. */
export const askExpert = ({ id, expertsname: name }: ExpertProfile) =>
  $validateAuth('expert_authority') && openPage('/pages/quan/ask', { mysub: 2, id, name })
