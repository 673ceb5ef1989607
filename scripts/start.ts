import { buildWeb } from './build.ts'
import { serve } from './serve.ts'

console.log('Preparing the app …')
const { ok, output } = await buildWeb()
if (!ok) {
  console.error(output)
  process.exit(1)
}
console.log(`Fernquill is ready: ${await serve()}`)
