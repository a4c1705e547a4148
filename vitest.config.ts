import { defineConfig, mergeConfig } from 'vitest/config'
import app from './vite.config.ts'

export default mergeConfig(
  app,
  defineConfig({
    test: {
      include: ['{src,server,tests}/**/*.test.ts'],
      // All files of a run share one copy of the compiled database, and what Node.js has loaded of itself.
      pool: 'threads',
      environment: './tests/harness/environment.ts',
      globalSetup: './tests/harness/filledDatabase.ts',
      unstubGlobals: true,
      // Under "test", the controls give every field the same id, and so the same label.
      env: { NODE_ENV: 'development' },
      // These only end what hangs: the first test of a file loads the whole app, for minutes on a busy machine.
      testTimeout: 120_000,
      hookTimeout: 120_000,
      maxConcurrency: 8,
      silent: 'passed-only',
      // The app leaves it at that, too, when a request has failed for which nobody waits.
      onUnhandledError: ({ name }) => name !== 'RequestFailed',
    },
  }),
)
