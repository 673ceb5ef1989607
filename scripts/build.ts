import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { allVendors } from './allVendors.ts'
import { quiet, run, type Ran } from './run.ts'

const sources = ['app', 'public', 'index.ts', 'app.json', 'metro.config.cjs', 'package-lock.json', 'tsconfig.json']

const filesOf = (path: string): string[] =>
  existsSync(path) && !/\.[a-z]+$/.test(path)
    ? readdirSync(path, { recursive: true, withFileTypes: true })
        .filter(entry => entry.isFile() && !/\.test\.tsx?$/.test(entry.name))
        .map(entry => join(entry.parentPath, entry.name))
        .toSorted()
    : [path].filter(existsSync)

function fingerprint(env: NodeJS.ProcessEnv) {
  const hash = createHash('sha256')
  for (const file of sources.flatMap(filesOf)) hash.update(file).update(readFileSync(file))
  for (const [name, value] of Object.entries(env).toSorted())
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}`)
  return hash.digest('hex')
}

export type Platform = 'android' | 'ios'

/** Builds the app into a folder when its sources changed. */
async function build(
  platform: Platform | 'web',
  folder: string,
  settings: Readonly<Record<string, string>>,
  ...options: string[]
): Promise<Ran> {
  const env = { ...quiet, ...settings }
  const stamp = join(folder, '.sources')
  const now = fingerprint(env)
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return { ok: true, output: '' }
  // A build that breaks off must not pass for the one before it.
  rmSync(stamp, { force: true })
  const built = await run('expo', ['export', '-p', platform, '--output-dir', folder, ...options], { env })
  if (built.ok) writeFileSync(stamp, now)
  return built
}

/** The page of all shared components, from which tests come to what no screen leads to yet. */
const withGallery = { EXPO_PUBLIC_GALLERY: '1' }

export const buildWeb = () => build('web', 'dist', withGallery)

export const phoneFolder = (platform: Platform) => `.data/${platform}`

/** As a phone gets it, but for the last step, which makes it unreadable to all but the phone's own engine. */
export const buildPhone = (platform: Platform) =>
  build(platform, phoneFolder(platform), { ...allVendors, ...withGallery }, '--no-minify', '--no-bytecode')
