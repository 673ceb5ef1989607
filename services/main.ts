import { join } from 'node:path'
import { startServices } from './server.ts'

const root = join(import.meta.dirname, '..')
const { HOST: host = '127.0.0.1', PORT = '3000', KEEP_DATA } = process.env

const { url } = await startServices({
  host,
  port: Number(PORT),
  webRoot: join(root, 'dist'),
  dataFile: KEEP_DATA === '1' ? join(root, '.data/services.sqlite') : undefined,
})
console.info(`Local services: ${url}`)
