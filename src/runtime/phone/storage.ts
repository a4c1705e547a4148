/** Small records that outlive the app: any JSON value under a key. A key that holds nothing reads as ''. */
export const storage = {
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- only the reader knows what it once wrote
  get(key: string): any {
    const text = localStorage.getItem(key)
    if (text === null) return ''
    try {
      return JSON.parse(text)
    } catch {
      return text
    }
  },
  set(key: string, value: unknown) {
    try {
      localStorage.setItem(key, JSON.stringify(value))
    } catch (error) {
      console.warn('存储空间不足', key, error)
    }
  },
  remove(key: string) {
    localStorage.removeItem(key)
  },
  keys: () => Object.keys(localStorage),
}
