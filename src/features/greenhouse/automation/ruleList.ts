import { ref } from 'vue'
import { useRecord } from '@/components/record/record'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { RequestFailed, type Response } from '@/runtime/phone/http'
import { $http, ask } from '@/shell/ask'
import { resultOf, type ReplyEnvelope } from '@/shell/operation'
import { orSayWhy } from '@/shell/orSayWhy'
import {
  getGreenhouse,
  listAutomationRules,
  setAutomationRuleEnabled,
  setGreenhouseAutoMode,
  type AutomationRule,
} from '../operations'

/** A greenhouse's automation rules, as their list shows and switches them. */
export function useRuleList(dpId: string, wasAutomatic: boolean) {
  /** Whether the rules may act at all. */
  const isAutomatic = ref(wasAutomatic)
  /** How often a switch was turned, or came to rest. */
  let turns = 0
  const rules = useRecord(load, { refreshOnShow: true })

  async function load(): Promise<AutomationRule[] | undefined> {
    if (!dpId) return
    const turnsBefore = turns
    const asked = [$http.get(getGreenhouse, { dpId }), $http.get(listAutomationRules, { dpId })] as const
    const [greenhouse, list] = await Promise.all(asked).catch(explain)
    // An answer from before the last switch no longer tells how things stand.
    if (turns !== turnsBefore) return load()
    const flag = resultOf(greenhouse.data)?.dpList.gh_is_auto
    const found = resultOf(list.data)
    if (flag === undefined || !found) throw failure('数据错误，请稍后重试')
    isAutomatic.value = flag === 1
    return found
  }

  async function turnAll(on: boolean) {
    isAutomatic.value = on
    const request = ask(setGreenhouseAutoMode, { id: dpId, ghIsAuto: on ? 1 : 0 })
    if (!(await isDone(request, () => `${on ? '开启' : '关闭'}操作失败`))) isAutomatic.value = !on
    return rules.refresh()
  }

  async function turnRule(rule: AutomationRule, on: boolean) {
    const before = rule.rule_config_is_use
    rule.rule_config_is_use = on ? 1 : 0
    const request = ask(setAutomationRuleEnabled, { ruleId: rule.id, isUse: rule.rule_config_is_use })
    if (!(await isDone(request, (msg) => `更新失败 ${msg}`))) rule.rule_config_is_use = before
    return rules.refresh()
  }

  /** Whether the servers followed a switch that the user sees turned already. If not, the user learns why. */
  async function isDone(request: Promise<Response<ReplyEnvelope<string>>>, explain: (msg: string) => string) {
    turns++
    const reply = await whileLoading('请稍候', () => orSayWhy(request), { mask: true })
    turns++
    if (reply && reply.data.code !== 1) toast(explain(reply.data.msg))
    return reply?.data.code === 1
  }

  return { isAutomatic, rules, turnAll, turnRule }
}

const failure = (msg: string) => new RequestFailed({ statusCode: 200, data: { msg } })

function explain(error: unknown): never {
  if (!(error instanceof RequestFailed)) throw error
  throw failure(error.statusCode ? `请求错误。错误代码：${error.statusCode}` : '请求错误。请检查网络连接')
}
