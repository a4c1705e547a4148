import { reactive, shallowReactive } from 'vue'
import { currentPage, type OpenPage } from '../pages/openPages'

export interface DialogOptions {
  title?: string
  text: string
  confirmText?: string
  confirmColor?: string
  /** Without it the question can only be confirmed. */
  cancelText?: string
  /** It stands over all pages, and no step back takes the place of its one answer. */
  isOfApp?: true
}

/** What was asked on a page stands over that page alone, and is there again when the user comes back. */
interface Asked {
  page: OpenPage | undefined
}

export interface OpenDialog extends DialogOptions, Asked {
  answer: (confirmed: boolean) => void
}

export interface OpenSheet extends Asked {
  choices: string[]
  answer: (index: number | undefined) => void
}

export interface WaitingDialog {
  title: string
  close: () => void
}

/** What waits for an answer; the first of each is on the screen. */
export const dialogs = shallowReactive<OpenDialog[]>([])
export const sheets = shallowReactive<OpenSheet[]>([])
export const waitingDialogs = reactive<WaitingDialog[]>([])

/** Asks with two buttons; true when the user confirmed. */
export const confirm = (question: DialogOptions) => ask({ title: '提示', cancelText: '取消', ...question })

/** Says something that the user closes with the one button. */
export const tellUser = (text: string, title?: string) => ask({ text, title })

const ask = (question: DialogOptions): Promise<boolean> =>
  untilAnswered(dialogs, (answer: (confirmed: boolean) => void) => ({
    ...question,
    page: question.isOfApp ? undefined : currentPage(),
    answer,
  }))

/** Offers a list at the bottom of the screen; gives the chosen place in it, or nothing when it was closed. */
export const choose = (choices: string[]): Promise<number | undefined> =>
  untilAnswered(sheets, (answer: (index: number | undefined) => void) => ({ choices, page: currentPage(), answer }))

export const isOverCurrentPage = ({ page }: Asked) => !page || page === currentPage()

/** A dialog that only its opener changes and closes, for work that takes a while. */
export function openWaitingDialog(title: string): WaitingDialog {
  const dialog = reactive({ title, close: () => void waitingDialogs.splice(waitingDialogs.indexOf(dialog), 1) })
  waitingDialogs.push(dialog)
  return dialog
}

function untilAnswered<Answer, Open>(open: Open[], describe: (answer: (answer: Answer) => void) => Open) {
  return new Promise<Answer>((resolve) => {
    const entry = describe((answer) => {
      open.splice(open.indexOf(entry), 1)
      resolve(answer)
    })
    open.push(entry)
  })
}
