import { existsSync, mkdirSync, rmSync } from 'node:fs'
import { join } from 'node:path'
import { startServices } from './server.ts'

const root = join(import.meta.dirname, '..')
const dataFile = join(root, '.data/services.sqlite')
const webRoot = join(root, 'dist')
const { HOST: host = '127.0.0.1', PORT: port = '3000', KEEP_DATA: keep } = process.env

mkdirSync(join(root, '.data'), { recursive: true })
if (keep !== '1') for (const end of ['', '-wal', '-shm']) rmSync(dataFile + end, { force: true })

const { url, close } = await startServices({ port: Number(port), host, webRoot, dataFile })
console.info(`Fernquill: ${url}`)
if (!existsSync(webRoot)) console.info('There is no web build yet, so only the services answer.')

for (const signal of ['SIGINT', 'SIGTERM'] as const)
  process.once(signal, () => void close().then(() => process.exit(0)))
