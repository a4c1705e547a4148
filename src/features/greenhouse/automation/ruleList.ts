import { reactive, ref } from 'vue'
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
  /** Missing as long as the list never arrived. */
  const rules = ref<AutomationRule[]>()
  const hasFailed = ref(false)
  let latest = 0

  async function load() {
    const question = ++latest
    hasFailed.value = false
    try {
      const [greenhouse, list] = await Promise.all([
        $http.get(getGreenhouse, { dpId }),
        $http.get(listAutomationRules, { dpId }),
      ])
      // An answer from before the last switch no longer tells how things stand.
      if (question === latest) take(resultOf(greenhouse.data)?.dpList.gh_is_auto, resultOf(list.data))
    } catch (error) {
      if (!(error instanceof RequestFailed)) throw error
      fail(error.statusCode ? `请求错误。错误代码：${error.statusCode}` : '请求错误。请检查网络连接')
    }
  }

  function take(flag: 0 | 1 | undefined, found: AutomationRule[] | undefined) {
    if (flag === undefined || !found) return fail('数据错误，请稍后重试')
    isAutomatic.value = flag === 1
    rules.value = found
  }

  function fail(text: string) {
    hasFailed.value = true
    toast(text)
  }

  async function turnAll(on: boolean) {
    isAutomatic.value = on
    const request = ask(setGreenhouseAutoMode, { id: dpId, ghIsAuto: on ? 1 : 0 })
    if (!(await isDone(request, () => `${on ? '开启' : '关闭'}操作失败`))) isAutomatic.value = !on
    return load()
  }

  async function turnRule(rule: AutomationRule, on: boolean) {
    const before = rule.rule_config_is_use
    rule.rule_config_is_use = on ? 1 : 0
    const request = ask(setAutomationRuleEnabled, { ruleId: rule.id, isUse: rule.rule_config_is_use })
    if (!(await isDone(request, (msg) => `更新失败 ${msg}`))) rule.rule_config_is_use = before
    return load()
  }

  /** Whether the servers followed a switch that the user sees turned already. If not, the user learns why. */
  async function isDone(request: Promise<Response<ReplyEnvelope<string>>>, explain: (msg: string) => string) {
    latest++
    const reply = await whileLoading('请稍候', () => orSayWhy(request), { mask: true })
    if (reply && reply.data.code !== 1) toast(explain(reply.data.msg))
    return reply?.data.code === 1
  }

  return reactive({ isAutomatic, rules, hasFailed, load, turnAll, turnRule })
}
