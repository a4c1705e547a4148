import { Refusal } from '../../refusal'

const longest = 200

/**
 * What the app sends of a form, by the columns that hold it. A field that it leaves out isn't changed: another phone
 * may have filled it meanwhile.
 */
export function textsSent<Column extends string>(fields: Record<string, string>, columns: Record<string, Column>) {
  const texts: Partial<Record<Column, string>> = {}
  for (const [name, column] of Object.entries(columns)) {
    if (!(name in fields)) continue
    const text = fields[name]!.trim()
    if (text.length > longest) throw new Refusal(0, '内容太长了')
    texts[column] = text
  }
  return texts
}
