import { quiet, start } from './run.ts'
import { serve } from './serve.ts'

const url = await serve()
console.log(`Local services: ${url}`)

// The page comes from Metro, so it must be told where the services are. CI would stop it from watching files.
const { CI: _CI, ...env } = quiet as NodeJS.ProcessEnv
const expo = start('expo', ['start', '--web'], { stdio: 'inherit', env: { ...env, EXPO_PUBLIC_SERVICES_URL: url } })
expo.on('exit', code => process.exit(code ?? 1))
