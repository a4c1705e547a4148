/** What the user chooses from: texts that stand for themselves, or texts with the value that each stands for. */
export type Options<Value> = readonly ((Value & string) | { text: string; value: Value })[]

/** The same as records. */
export const readOptions = <Value>(options: Options<Value>): { text: string; value: Value }[] =>
  options.map((option) => (typeof option === 'string' ? { text: option, value: option } : option))
