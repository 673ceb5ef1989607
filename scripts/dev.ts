import { spawn } from 'node:child_process'
import { startServices } from '../services/server.ts'
import { quiet } from './run.ts'

const { HOST: host = '127.0.0.1', PORT = '3000' } = process.env
const { url } = await startServices({ host, port: Number(PORT) })
console.log(`Local services: ${url}`)

// The page comes from Metro, so it must be told where the services are. CI would stop it from watching files.
const { CI: _CI, ...env } = quiet as NodeJS.ProcessEnv
const expo = spawn('expo', ['start', '--web'], { stdio: 'inherit', env: { ...env, EXPO_PUBLIC_SERVICES_URL: url } })
expo.on('exit', code => process.exit(code ?? 0))
