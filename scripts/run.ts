import { spawn, type SpawnOptions } from 'node:child_process'

export interface Ran {
  readonly ok: boolean
  readonly output: string
}

/** Expo asks its servers about versions and reports usage unless told not to. */
export const quiet = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }

/** Starts a program that ends with this process: a signal to npm comes as far as here, and no further. */
export function start(command: string, args: readonly string[], options: SpawnOptions = {}) {
  const child = spawn(command, args, { env: quiet, ...options })
  const end = () => void child.kill()
  const stop = () => process.exit(1)
  process.on('exit', end).on('SIGINT', stop).on('SIGTERM', stop)
  child.on('close', () => process.off('exit', end).off('SIGINT', stop).off('SIGTERM', stop))
  return child
}

/** Runs a program of the project and collects what it prints. */
export const run = (command: string, args: readonly string[], options: SpawnOptions = {}) =>
  new Promise<Ran>(resolve => {
    const child = start(command, args, { stdio: ['ignore', 'pipe', 'pipe'], ...options })
    let output = ''
    for (const stream of [child.stdout, child.stderr]) stream?.on('data', (text: Buffer) => (output += text.toString()))
    child.on('error', error => resolve({ ok: false, output: `${output}${error.message}\n` }))
    child.on('close', code => resolve({ ok: code === 0, output }))
  })
