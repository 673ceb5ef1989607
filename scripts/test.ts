import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { buildWeb } from './build.ts'
import { chromiumMissing, ensureChromium } from './chromium.ts'
import { quiet, run, type Ran } from './run.ts'

const scratch = mkdtempSync(join(tmpdir(), 'fernquill-'))
let passed = 0
let failed = 0

/** One check of the whole. Those that run many tests say how many; the others count as one. */
async function check(name: string, work: () => Promise<Ran & { passed?: number; failed?: number }>) {
  const begun = Date.now()
  const result = await work()
  const bad = result.failed ?? 0
  passed += result.passed ?? (result.ok ? 1 : 0)
  // A run that broke off counts, even where no single test of it failed.
  failed += bad || (result.ok ? 0 : 1)
  console.log(`${result.ok ? '✓' : '✗'} ${name} (${((Date.now() - begun) / 1000).toFixed(0)} s)`)
  if (!result.ok) console.log(result.output)
  return result.ok
}

const report = (file: string) => {
  try {
    return JSON.parse(readFileSync(join(scratch, file), 'utf8'))
  } catch {
    return undefined
  }
}

async function unitTests() {
  const ran = await run('vitest', [
    'run',
    '--reporter=default',
    '--reporter=json',
    `--outputFile.json=${join(scratch, 'unit.json')}`,
  ])
  const counts = report('unit.json')
  return { ...ran, passed: counts?.numPassedTests, failed: counts?.numFailedTests }
}

async function browserTests(chromium: string | undefined) {
  if (!chromium) return { ok: false, output: chromiumMissing }
  const env = { ...quiet, CHROMIUM: chromium, PLAYWRIGHT_JSON_OUTPUT_NAME: join(scratch, 'browser.json') }
  const ran = await run('playwright', ['test', '--reporter=list,json'], { env })
  const counts = report('browser.json')?.stats
  return { ...ran, passed: counts?.expected, failed: counts ? counts.unexpected + counts.flaky : undefined }
}

/** The phone projects are made in a copy, so that nothing is left in the tree. */
async function prebuild(platform: 'android' | 'ios') {
  const copy = join(scratch, `prebuild-${platform}`)
  for (const name of ['app', 'scripts', 'app.json', 'index.ts', 'package.json', 'tsconfig.json'])
    cpSync(name, join(copy, name), { recursive: true })
  symlinkSync(join(process.cwd(), 'node_modules'), join(copy, 'node_modules'))
  return run('expo', ['prebuild', '-p', platform, '--no-install'], { cwd: copy })
}
const bundle = (platform: 'android' | 'ios') => () =>
  run('expo', ['export', '-p', platform, '--output-dir', join(scratch, platform)])

const chromium = await ensureChromium()
await Promise.all([
  check('format', () => run('oxfmt', ['--check', '.'])),
  check('lint', () => run('oxlint', ['--deny-warnings'])),
  check('types', () => run('tsc', ['--noEmit'])),
])
await check('unit tests', unitTests)
if (await check('web build', buildWeb)) await check('browser tests', () => browserTests(chromium))
await Promise.all([check('Android bundle', bundle('android')), check('iOS bundle', bundle('ios'))])
await check('Android project', () => prebuild('android'))
await check('iOS project', () => prebuild('ios'))

rmSync(scratch, { recursive: true, force: true })
console.log(`${passed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
