import { existsSync, mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { buildWeb } from './build.ts'
import { chromiumMissing, ensureChromium } from './chromium.ts'
import { bundle, nativePackages, prebuild } from './phoneChecks.ts'
import { quiet, run, type Ran } from './run.ts'

const scratch = mkdtempSync(join(tmpdir(), 'fernquill-'))
process.on('exit', () => rmSync(scratch, { recursive: true, force: true }))

interface Counted extends Ran {
  readonly passed?: number
  readonly failed?: number
}
let passed = 0
let failed = 0

/** One check of the whole. Those that run many tests say how many; the others count as one. */
async function check(name: string, work: () => Promise<Counted>) {
  const begun = Date.now()
  const result = await work().catch((error: Error): Counted => ({ ok: false, output: `${error.stack}\n` }))
  passed += result.passed ?? (result.ok ? 1 : 0)
  // A run that broke off counts, even where no single test of it failed.
  failed += result.failed || (result.ok ? 0 : 1)
  console.log(`${result.ok ? '✓' : '✗'} ${name} (${((Date.now() - begun) / 1000).toFixed(0)} s)`)
  if (!result.ok) console.log(result.output)
  return result.ok
}

/** The tests' own report counts: a run that tells of none that passed was none, whatever its exit code. */
function counted({ ok, output }: Ran, file: string, read: (report: any) => [passed: number, failed: number]): Counted {
  const path = join(scratch, file)
  const [passed, failed] = existsSync(path) ? read(JSON.parse(readFileSync(path, 'utf8'))) : [0, 0]
  return { ok: ok && passed > 0, output, passed, failed }
}

async function vitest(name: string, ...options: string[]) {
  const file = `${name}.json`
  const report = ['--reporter=default', '--reporter=json', `--outputFile.json=${join(scratch, file)}`]
  const ran = await run('vitest', ['run', ...report, ...options])
  return counted(ran, file, report => [report.numPassedTests, report.numFailedTests])
}

async function browserTests(chromium: string | undefined) {
  if (!chromium) return { ok: false, output: chromiumMissing }
  const env = { ...quiet, CHROMIUM: chromium, PLAYWRIGHT_JSON_OUTPUT_NAME: join(scratch, 'browser.json') }
  const ran = await run('playwright', ['test', '--reporter=list,json'], { env })
  return counted(ran, 'browser.json', ({ stats }) => [stats.expected, stats.unexpected + stats.flaky])
}

const chromium = await ensureChromium()
await Promise.all([
  check('format', () => run('oxfmt', ['--check', '.'])),
  check('lint', () => run('oxlint', ['--deny-warnings'])),
  check('types', () => run('tsc', ['--noEmit'])),
])
await check('unit tests', () => vitest('unit'))
if (await check('web build', buildWeb)) await check('browser tests', () => browserTests(chromium))
await check('native packages', nativePackages)
await Promise.all([check('Android bundle', () => bundle('android')), check('iOS bundle', () => bundle('ios'))])
await check('phone tests', () => vitest('phone', '--config', 'phone/vitest.config.ts'))
await check('Android project', () => prebuild('android'))
await check('iOS project', () => prebuild('ios'))

console.log(`${passed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
