import { isDiskFull, reasonOf } from './log'

/** Ends the servers, and says what whoever runs them can do about it. */
export const exitWith =
  (advice: string, tell = reasonOf) =>
  (error: Error): never => {
    console.error(isDiskFull(error) ? reasonOf(error) : `${advice}：${tell(error)}`)
    process.exit(1)
  }
