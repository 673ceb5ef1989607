import { startServices } from '../services/server.ts'
import { buildWeb } from './build.ts'

const { HOST: host = '127.0.0.1', PORT = '3000', KEEP_DATA } = process.env

console.log('Preparing the app …')
const built = await buildWeb()
if (!built.ok) {
  console.error(built.output)
  process.exit(1)
}

try {
  const { url } = await startServices({
    host,
    port: Number(PORT),
    webRoot: 'dist',
    dataFile: KEEP_DATA ? '.data/services.sqlite' : undefined,
  })
  console.log(`Fernquill is ready: ${url}`)
} catch (error) {
  const { code, message } = error as NodeJS.ErrnoException
  console.error(code === 'EADDRINUSE' ? `Port ${PORT} is taken. Choose another one: PORT=3001 npm start` : message)
  process.exit(1)
}
