import { defineConfig } from 'vitest/config'
import type { Platform } from '../scripts/build.ts'

const kind = (name: string, platform: Platform) => ({
  extends: true as const,
  test: { name, provide: { platform } },
})

export default defineConfig({
  // The bundler defines it for the app, whose settings the tests read.
  define: { __DEV__: 'false' },
  test: {
    include: ['phone/*.test.ts'],
    globalSetup: 'phone/build.ts',
    // The declarations of all packages are read once for each kind, not for each file.
    isolate: false,
    maxWorkers: 2,
    testTimeout: 120_000,
    expect: { poll: { timeout: 30_000 } },
    projects: [kind('Android', 'android'), kind('iPhone', 'ios')],
  },
})
