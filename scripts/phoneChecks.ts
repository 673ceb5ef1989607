import { cpSync, globSync, mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { allVendors } from './allVendors.ts'
import { buildPhone, phoneFolder, type Platform } from './build.ts'
import { quiet, run, type Ran } from './run.ts'

const scratch = mkdtempSync(join(tmpdir(), 'fernquill-phones-'))
process.on('exit', () => rmSync(scratch, { recursive: true, force: true }))

const machine = { linux: 'linux64', darwin: 'osx', win32: 'win64' }[process.platform as 'linux' | 'darwin' | 'win32']

/** The app as a phone gets it. The last step makes it readable for the phones' own engine, which knows less than ours. */
export async function bundle(platform: Platform): Promise<Ran> {
  const built = await buildPhone(platform)
  const [script] = globSync(join(phoneFolder(platform), '**/*.js'))
  if (!built.ok || !script) return { ...built, ok: false }
  const out = join(scratch, `${platform}.hbc`)
  return run(`node_modules/hermes-compiler/hermesc/${machine}-bin/hermesc`, [
    '-O0',
    '-w',
    '-emit-binary',
    '-out',
    out,
    script,
  ])
}

/** Two versions of a package's native part do not fit into one app. */
export async function nativePackages(): Promise<Ran> {
  const { ok, output } = await run('expo-modules-autolinking', ['verify', '--json'])
  if (!ok) return { ok, output }
  const twice: { name: string }[] = JSON.parse(output).duplicates
  return { ok: twice.length === 0, output: `Installed more than once: ${twice.map(({ name }) => name).join(', ')}\n` }
}

/** The phone projects are made in a copy, so that nothing is left in the tree, and with all that can be in them. */
export async function prebuild(platform: Platform): Promise<Ran> {
  const copy = join(scratch, platform)
  for (const name of ['app', 'scripts', 'app.json', 'index.ts', 'metro.config.cjs', 'package.json', 'tsconfig.json'])
    cpSync(name, join(copy, name), { recursive: true })
  symlinkSync(join(process.cwd(), 'node_modules'), join(copy, 'node_modules'))
  const firebase = join(copy, allVendors.EXPO_PUBLIC_FIREBASE_FILES)
  mkdirSync(firebase)
  writeFileSync(join(firebase, 'google-services.json'), '{}')
  writeFileSync(join(firebase, 'GoogleService-Info.plist'), '<plist version="1.0"><dict/></plist>')
  const env = { ...quiet, ...allVendors }
  const made = await run('expo', ['prebuild', '-p', platform, '--no-install'], { cwd: copy, env })
  // Packages ask in such words for all that they could do. What the app does, it says in its own.
  const [foreign] = globSync('ios/*/Info.plist', { cwd: copy }).flatMap(
    file => readFileSync(join(copy, file), 'utf8').match(/Allow (\$\(PRODUCT_NAME\)|this app) to [^<]*/g) ?? [],
  )
  return foreign
    ? { ok: false, output: `iPhones would ask for something that the app may not need: ${foreign}\n` }
    : made
}
