import { startServices } from '../services/server.ts'

/** Starts the local services where the settings say, and tells their address. */
export async function serve() {
  const { HOST: host = '127.0.0.1', PORT = '3000', KEEP_DATA } = process.env
  const dataFile = KEEP_DATA === '1' ? '.data/services.sqlite' : undefined
  try {
    return (await startServices({ host, port: Number(PORT), dataFile })).url
  } catch (error) {
    const { code, message } = error as NodeJS.ErrnoException
    console.error(code === 'EADDRINUSE' ? `Port ${PORT} is taken. Set PORT to another one.` : message)
    process.exit(1)
  }
}
