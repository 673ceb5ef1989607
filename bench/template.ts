import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { run } from '../scripts/run.ts'

const read = (file: string) => JSON.parse(readFileSync(file, 'utf8'))

/** The template may be older than our Expo: it then gets the packages that belong to ours. */
function alignPackages(file: string, expo: string) {
  const own = read('node_modules/expo/bundledNativeModules.json')
  const { main, dependencies } = read(file)
  for (const name of Object.keys(dependencies))
    dependencies[name] = name.startsWith('expo-') ? `^${Number.parseInt(expo, 10)}.0.0` : own[name]
  writeFileSync(file, JSON.stringify({ name: 'tabs', private: true, main, dependencies: { ...dependencies, expo } }))
}

/** Builds Expo's template of an app with tabs for the web, once for each version of Expo, and tells where it is. */
export async function buildTemplate() {
  const { version } = read('node_modules/expo/package.json')
  const folder = join(tmpdir(), `fernquill-bench-tabs-${version}`)
  const built = join(folder, 'dist')
  if (existsSync(built)) return built

  const step = async (what: string, command: string, ...args: readonly string[]) => {
    console.log(`${what} …`)
    const { ok, output } = await run(command, args, { cwd: folder })
    if (!ok) throw new Error(output)
  }
  console.log(
    `The reference is Expo's tabs template; it is made once and kept in ${folder}. This takes a minute or two.`,
  )
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder)
  await step('Fetching it', 'npm', 'pack', `expo-template-tabs@<${Number.parseInt(version, 10) + 1}`)
  const packed = readdirSync(folder).find(name => name.endsWith('.tgz'))!
  await step('Unpacking it', 'tar', '-xzf', packed, '--strip-components=1')
  alignPackages(join(folder, 'package.json'), version)
  // An older page frame would leave out the scripts; without one, Expo takes its own.
  rmSync(join(folder, 'app/+html.tsx'), { force: true })
  await step('Installing its packages', 'npm', 'install', '--no-audit', '--no-fund', '--loglevel=error')
  const expo = join(folder, 'node_modules/.bin/expo')
  await step('Building it', expo, 'export', '-p', 'web', '--output-dir', 'unfinished')
  renameSync(join(folder, 'unfinished'), built)
  return built
}
