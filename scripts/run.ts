import { spawn } from 'node:child_process'

export interface Ran {
  readonly ok: boolean
  readonly output: string
}

/** Expo asks its servers about versions and reports usage unless told not to. */
export const quiet = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }

/** Runs a program of the project and collects what it prints. */
export const run = (
  command: string,
  args: readonly string[],
  options: { cwd?: string; env?: NodeJS.ProcessEnv } = {},
) =>
  new Promise<Ran>(resolve => {
    const child = spawn(command, args, { env: quiet, stdio: ['ignore', 'pipe', 'pipe'], ...options })
    let output = ''
    const collect = (text: Buffer) => {
      output += text.toString()
    }
    child.stdout.on('data', collect)
    child.stderr.on('data', collect)
    child.on('error', error => resolve({ ok: false, output: `${output}${error.message}\n` }))
    child.on('close', code => resolve({ ok: code === 0, output }))
  })
