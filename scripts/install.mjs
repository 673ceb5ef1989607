// Runs before `npm start` and `npm test`, on whatever Node is there and before any package is.
// Installs what package-lock.json names, when it changed since the last time.
import { spawn } from 'node:child_process'
import { createHash } from 'node:crypto'
import { once } from 'node:events'
import { existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs'

const stamp = 'node_modules/.installed'
const wanted = createHash('sha256').update(readFileSync('package-lock.json')).digest('hex')

if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== wanted) {
  console.log('Installing packages …')
  // An installation that breaks off must not pass for the one before it.
  rmSync(stamp, { force: true })
  const args = ['ci', '--no-audit', '--no-fund', '--loglevel=error']
  const npm = spawn('npm', args, { stdio: 'inherit', detached: true })
  // Asked to end, npm would first finish. The minus means all that it started, too.
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.kill(-npm.pid, 'SIGKILL'))
  const [code] = await once(npm, 'exit')
  if (code !== 0) process.exit(code ?? 1)
  writeFileSync(stamp, wanted)
}
