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
      // On a machine that does other things, too, a test may miss its moment: what fails twice is a fault.
      retry: process.env.CI ? 1 : 0,
      silent: 'passed-only',
      // The app ignores a failed request for which nothing waits, too. The other one is a log line after a file's end.
      onUnhandledError: ({ name }) => !['RequestFailed', 'EnvironmentTeardownError'].includes(name ?? ''),
    },
  }),
)
