// @vitest-environment node
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { run } from './run.ts'

test.each([
  ['that ends well', 'sh', 'exit 0', true],
  ['that fails', 'sh', 'exit 3', false],
  ['that is killed', 'sh', 'kill -9 $$', false],
  ['that is not there', 'no-such-program', '', false],
])('a program %s', async (_, program, script, ok) => {
  expect((await run(program, ['-c', script])).ok).toBe(ok)
})

test.each(['SIGINT', 'SIGTERM'] as const)('%s to this process alone ends what it started', async signal => {
  const code = `import { start } from '${join(import.meta.dirname, 'run.ts')}'
    start('sleep', ['60'], { stdio: 'inherit' })
    console.log('started')`
  const parent = spawn(process.execPath, ['--input-type=module', '-e', code], { stdio: ['ignore', 'pipe', 'inherit'] })
  await once(parent.stdout, 'data')
  parent.kill(signal)
  // Both write there, so it closes when the second has ended.
  await once(parent, 'close')
})
