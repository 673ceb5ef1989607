import { createRequire } from 'node:module'
import type { build as Build, Rolldown } from 'vite'

// An import would have Playwright work through the whole package like our own modules.
const { build }: { build: typeof Build } = createRequire(import.meta.url)('vite')

/** A module and all that it imports as one script, for a page without the app. */
export async function bundle(entry: URL) {
  const [built] = (await build({
    configFile: false,
    logLevel: 'error',
    resolve: { extensions: ['.web.ts', '.ts', '.js'] },
    define: { 'process.env': '{}', __DEV__: 'false' },
    build: { write: false, minify: false, lib: { entry: entry.pathname, formats: ['iife'], name: 'page' } },
  })) as Rolldown.RolldownOutput[]
  return built!.output[0].code
}
