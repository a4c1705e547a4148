/*
 * Points Drizzle Kit at the table definitions and the migrations folder.
 */
import { defineConfig } from 'drizzle-kit'

export default defineConfig({
  dialect: 'postgresql',
  schema: ['./server/tables.ts', './server/*/tables.ts', './server/features/*/tables.ts'],
  out: './server/migrations',
  casing: 'snake_case',
})
