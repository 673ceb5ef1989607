import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/chromium.ts'

// The bundler defines it for the app, whose settings the tests read.
Object.assign(globalThis, { __DEV__: false })

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  workers: 4,
  forbidOnly: true,
  outputDir: '.data/e2e',
  // Only a test that fails takes this long: on a busy machine a press can need half a minute, and a show with three
  // cameras has taken four.
  timeout: 480_000,
  expect: { timeout: 60_000 },
  use: {
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    deviceScaleFactor: 2,
    screenshot: 'only-on-failure',
    // On a busy machine a press may begin on a button that still slides in, and end beside it.
    contextOptions: { reducedMotion: 'reduce' },
    launchOptions: {
      executablePath: findChromium(),
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-sync',
        // A few pictures a second show that something moves, and leave the machine to the tests.
        '--use-fake-device-for-media-stream=fps=5',
        '--use-fake-ui-for-media-stream',
      ],
    },
  },
})
