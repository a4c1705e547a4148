import { defineConfig, mergeConfig } from 'vitest/config'
import app from './vite.config.ts'

export default mergeConfig(
  app,
  defineConfig({
    test: {
      include: ['{src,server,tests}/**/*.test.ts'],
      environment: './tests/harness/environment.ts',
      globalSetup: './tests/harness/filledDatabase.ts',
      server: { deps: { inline: ['vant'] } },
      unstubGlobals: true,
    },
  }),
)
