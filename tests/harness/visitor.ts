import { vi } from 'vitest'
import { connect } from './servers'
import { ask } from '@/shell/ask'

/** A client with cookies of its own, which asks the servers without a screen. */
export function visitor() {
  const reach = connect()
  const askHere = ((...question: Parameters<typeof ask>) => {
    vi.stubGlobal('fetch', reach)
    // Nor do browsers share what each of them keeps to repeat a request.
    sessionStorage.clear()
    return ask(...question)
  }) as typeof ask
  return { ask: askHere, reach }
}

const terminal = vi.spyOn(console, 'log')

/** The newest text message to a number, which the servers write to their terminal. */
export function lastMessage(phone: string): string {
  const messages = terminal.mock.calls.map(String).filter((line) => line.startsWith(`短信 ${phone}`))
  return messages.at(-1) ?? ''
}

export const lastCode = (phone: string) => lastMessage(phone).match(/验证码 (\d+)/)?.[1] ?? ''
