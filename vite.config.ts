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

/** The headers that `docs/operating.md` asks of web servers: nobody builds what they forbid. The test runner can't have them. */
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
        // Sizes are px of a page 750 wide; the kit's own styles are written for 375.
        pxtorem({
          rootValue: ({ file }) => (file.includes('node_modules/vant') ? 37.5 : 75),
          propList: ['*'],
          minPixelValue: 2,
          selectorBlackList: [/^html$/], // the size of a rem itself
        }),
      ],
    },
  },
  build: {
    // Charts have a page of their own, which alone loads the chart library.
    rolldownOptions: {
      input: ['index.html', 'chart.html'],
      // A component that a screen doesn't use leaves no styles behind, though they share an index.
      treeshake: { moduleSideEffects: [{ test: /\.vue$/, sideEffects: false }] },
    },
    assetsInlineLimit: 0,
    // What the oldest web views understand that the README names.
    target: 'es2021',
    cssTarget: ['chrome88', 'ios15'],
    chunkSizeWarningLimit: 1200,
  },
  // On this machine alone: the test runner, too, takes these settings. Only `npm start` listens to the network.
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
        // Vite doesn't find the chart library through the tests, since the app opens chart.html in a frame. Unless named here, it
        // would be prepared in the middle of the first run, and the tests loaded anew.
        optimizeDeps: { entries: ['chart.html'] },
        test: {
          name: 'screens',
          include: ['{src,tests}/**/*.screen.test.ts'],
          setupFiles: ['./tests/setup.ts'],
          // On a fresh machine the first screens take their time.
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
