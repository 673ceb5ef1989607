import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { quiet, run } from './run.ts'

const sources = ['app', 'public', 'index.ts', 'app.json', 'metro.config.cjs', 'package-lock.json', 'tsconfig.json']
const stamp = 'dist/.sources'

const filesOf = (path: string): string[] =>
  existsSync(path) && !/\.[a-z]+$/.test(path)
    ? readdirSync(path, { recursive: true, withFileTypes: true })
        .filter(entry => entry.isFile() && !/\.test\.tsx?$/.test(entry.name))
        .map(entry => join(entry.parentPath, entry.name))
        .toSorted()
    : [path].filter(existsSync)

function fingerprint() {
  const hash = createHash('sha256')
  for (const file of sources.flatMap(filesOf)) hash.update(file).update(readFileSync(file))
  for (const [name, value] of Object.entries(process.env).toSorted())
    if (name.startsWith('EXPO_PUBLIC_')) hash.update(`${name}=${value}`)
  return hash.digest('hex')
}

/** Builds the web app into `dist/` when its sources changed. */
export async function buildWeb() {
  const env = { ...quiet, EXPO_PUBLIC_GALLERY: '1' }
  const now = fingerprint()
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return { ok: true, output: '' }
  // A build that breaks off must not pass for the one before it.
  rmSync(stamp, { force: true })
  const built = await run('expo', ['export', '-p', 'web', '--output-dir', 'dist'], { env })
  if (built.ok) writeFileSync(stamp, now)
  return built
}
