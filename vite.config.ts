/// <reference types="vitest/config" />
import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { playwright } from '@vitest/browser-playwright'
import pxtorem from 'postcss-pxtorem'
import { defineConfig } from 'vite'
import { findChromium } from './scripts/findChromium.mjs'
import { fetchBeforeImport } from './build/fetchBeforeImport.ts'
import { checkAddresses } from './build/checkAddresses.ts'
import { iconFont } from './build/iconFont.ts'
import { vantStyles } from './build/vantStyles.ts'
import { licenses } from './build/licenses.ts'
import { standIns } from './standin/server.ts'

const toPath = (relative: string) => fileURLToPath(new URL(relative, import.meta.url))

/** The headers that `docs/operating.md` asks for, so that developers notice what these forbid. Vitest can't run with them. */
const securityHeaders = process.env.VITEST
  ? {}
  : {
      'Content-Security-Policy': "script-src 'self'; object-src 'none'; base-uri 'none'; frame-ancestors 'self'",
      'Cross-Origin-Opener-Policy': 'same-origin',
    }

export default defineConfig({
  base: './',
  resolve: { alias: { '@': toPath('./src') } },
  plugins: [
    vue({ features: { optionsAPI: false } }),
    vantStyles(),
    iconFont(),
    fetchBeforeImport(),
    standIns(),
    licenses(),
    checkAddresses(),
  ],
  css: {
    postcss: {
      plugins: [
        // Sizes are px of a page 750 wide, but those in Vant's own styles of one 375 wide.
        pxtorem({
          rootValue: ({ file }) => (file.includes('node_modules/vant') ? 37.5 : 75),
          propList: ['*'],
          minPixelValue: 2,
          selectorBlackList: [/^html$/], // sets the size of a rem
        }),
      ],
    },
  },
  build: {
    // Only chart.html loads the chart library.
    rolldownOptions: {
      input: ['index.html', 'chart.html'],
      // Drops the styles of components that a screen doesn't use, even if it imports others from the same index.ts.
      treeshake: { moduleSideEffects: [{ test: /\.vue$/, sideEffects: false }] },
    },
    assetsInlineLimit: 0,
    // The oldest web views that the README names.
    target: 'es2021',
    cssTarget: ['chrome88', 'ios15'],
    chunkSizeWarningLimit: 1200,
  },
  // `host` isn't set here, as the test runner uses these settings, too: only `npm start` opens the app to the network.
  server: { headers: securityHeaders },
  preview: { headers: securityHeaders },
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          environment: 'node',
          include: ['{src,standin,build}/**/*.test.ts'],
          exclude: ['**/*.screen.test.ts'],
          testTimeout: 30_000,
        },
      },
      {
        extends: true,
        // Vite can't find the chart library through the tests, since chart.html opens in a frame. Without this entry, it would
        // bundle the library during the first run, and load the tests again.
        optimizeDeps: { entries: ['chart.html'] },
        test: {
          name: 'screens',
          include: ['{src,tests}/**/*.screen.test.ts'],
          setupFiles: ['./tests/setup.ts'],
          // On a fresh machine, the first screens are slow.
          testTimeout: 120_000,
          expect: { poll: { timeout: 15_000 } },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            provider: playwright({ launchOptions: { executablePath: findChromium() } }),
            instances: [{ browser: 'chromium', viewport: { width: 375, height: 812 } }],
          },
        },
      },
    ],
  },
})
