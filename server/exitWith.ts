import { isDiskFull, reasonOf } from './log'

/** Ends the process, and writes what the operator can do about the error. */
export const exitWith =
  (advice: string, tell = reasonOf) =>
  (error: Error): never => {
    console.error(isDiskFull(error) ? reasonOf(error) : `${advice}：${tell(error)}`)
    process.exit(1)
  }
