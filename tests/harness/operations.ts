import type { Operation } from '@/shell/operation'

const modules = import.meta.glob<Record<string, unknown>>('/src/**/operations.ts', { eager: true })
const isOperation = (value: unknown): value is Operation<object, unknown> =>
  typeof value === 'object' && value !== null && 'personal' in value

/** Everything that the app can ask, under the names of its declarations. */
export const operations = Object.values(modules).flatMap((module) =>
  Object.entries(module).flatMap(([name, value]) => (isOperation(value) ? [{ name, operation: value }] : [])),
)
