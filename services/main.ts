import { existsSync, mkdirSync } from 'node:fs'
import { join } from 'node:path'
import { startServices } from './server.ts'

const root = join(import.meta.dirname, '..')
const dataFile = join(root, '.data/services.sqlite')
const webRoot = join(root, 'dist')
const { HOST: host = '127.0.0.1', PORT: port = '3000', KEEP_DATA: keep } = process.env

mkdirSync(join(root, '.data'), { recursive: true })

const options = { port: Number(port), host, webRoot, dataFile, keepData: keep === '1' }
const { url, close } = await startServices(options).catch((error: Error) => {
  const isTaken = 'code' in error && error.code === 'EADDRINUSE'
  console.error(isTaken ? `Port ${port} is taken. Choose another one with PORT=...` : error)
  process.exit(1)
})
console.info(`Fernquill: ${url}`)
if (!existsSync(webRoot)) console.info('There is no web build yet, so only the services answer.')

for (const signal of ['SIGINT', 'SIGTERM'] as const)
  process.once(signal, () => void close().then(() => process.exit(0)))
