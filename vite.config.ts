import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import vue from '@vitejs/plugin-vue'
import Components from 'unplugin-vue-components/vite'
import { defineConfig, runnerImport, type Plugin } from 'vite'
import { brotli } from './scripts/brotli.ts'
import { compileHint } from './scripts/compileHint.ts'
import { iconFont } from './scripts/iconFont.ts'
import { inlineScript } from './scripts/inlineScript.ts'
import { lazyPictures } from './scripts/lazyPictures.ts'
import { loadingOrder } from './scripts/loadingOrder.ts'
import { olderStyles } from './scripts/olderStyles.ts'
import { oldestBrowsers } from './scripts/oldestBrowsers.ts'
import { rpx } from './scripts/rpx.ts'

/** The registry throws on a route registered twice; reading it here makes that a failed build. */
const readPageRegistry: Plugin = {
  name: 'read-page-registry',
  apply: 'build',
  async buildStart() {
    await runnerImport('./src/pages.ts', { resolve: { alias } })
  },
}

const alias = { '@': fileURLToPath(new URL('./src', import.meta.url)) }

/** Where everybody reaches the app, such as "https://farm.example": shared links lead there. */
const publicAddress = (process.env.PUBLIC_ADDRESS ?? '').replace(/\/+$/, '')

export default defineConfig({
  base: '/h5/',
  resolve: { alias },
  define: {
    // Components are written with `setup`, Vant's too.
    __VUE_OPTIONS_API__: 'false',
    'process.env.PUBLIC_ADDRESS': JSON.stringify(publicAddress),
    'process.env.SHOP_PHONE': JSON.stringify(process.env.SHOP_PHONE ?? ''),
  },
  plugins: [
    vue({ template: { compilerOptions: { nodeTransforms: [lazyPictures] } } }),
    Components({
      dirs: [],
      resolvers: [VantResolver({ importStyle: process.env.NODE_ENV !== 'test' })],
      dts: !process.env.VITEST && 'src/vant-components.d.ts',
    }),
    readPageRegistry,
    iconFont,
    inlineScript,
    loadingOrder,
    compileHint,
    brotli,
  ],
  css: { postcss: { plugins: [rpx, olderStyles] } },
  build: {
    // Chrome 80 reads all of ES2020. By its name, more would be translated than it needs.
    target: ['es2020', 'ios15'],
    cssTarget: oldestBrowsers,
    rolldownOptions: {
      output: {
        codeSplitting: {
          groups: [
            { name: 'app', tags: ['$initial'], priority: 1 },
            // Over a thin network, a request for each small piece of a page costs more than pieces that it doesn't need.
            { name: 'common', minShareCount: 3 },
          ],
        },
      },
      // The entry page is opened like any other, but comes along with the app.
      checks: { ineffectiveDynamicImport: false, pluginTimings: false },
    },
  },
})
