import { transformWithOxc } from 'vite'
import { defineConfig } from 'vitest/config'

/** Expo ships JSX in .js files, and start-up code that only Metro can run. */
const expoFiles = {
  name: 'expo-files',
  enforce: 'pre' as const,
  load: (id: string) => (/expo\/build\/(Expo\.fx|winter|async-require)/.test(id) ? 'export {}' : undefined),
  transform: (code: string, id: string) =>
    /node_modules\/@expo\/.*\.js$/.test(id) ? transformWithOxc(code, id, { lang: 'jsx' }) : undefined,
}

/** Metro gives each picture and sound a number; a test has no need of them. */
const assets = {
  name: 'assets',
  enforce: 'pre' as const,
  transform: (code: string) => code.replaceAll(/require\('[^']+\.(jpg|png|wav)'\)/g, '0'),
}

export default defineConfig({
  logLevel: 'error',
  plugins: [expoFiles, assets],
  define: { __DEV__: 'false' },
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      {
        find: '@react-native/assets-registry/registry',
        replacement: 'react-native-web/dist/modules/AssetRegistry',
      },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
  },
  test: {
    environment: 'happy-dom',
    // Testing Library unmounts after each test when it finds afterEach by itself.
    globals: true,
    include: ['{app,services,scripts}/**/*.test.{ts,tsx}'],
    setupFiles: 'vitest.setup.ts',
    // Longer than any wait within a test, so that what was waited for is named.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    fsModuleCache: true,
    server: { deps: { inline: true } },
  },
})
