import { createHash } from 'node:crypto'
import { mkdirSync, readFileSync, rmSync, statSync } from 'node:fs'
import { resolve } from 'node:path'
import { fileURLToPath, pathToFileURL } from 'node:url'
import type { Natives } from '../device.ts'

interface File {
  readonly madeFrom: readonly unknown[]
  uri?: unknown
  exists?: boolean
  size?: number
}

const cache = resolve('.data/phone')
mkdirSync(cache, { recursive: true })

const bytesOf = (file: File) => readFileSync(new URL(String(file.madeFrom[0])))

/** The package calls it for each that it makes. */
function validatePath(this: File) {
  this.uri = this.madeFrom[0]
}

export const files = (): Natives => ({
  FileSystem: { cacheDirectory: pathToFileURL(cache).href },
  'FileSystem.FileSystemDirectory': { validatePath },
  'FileSystem.FileSystemFile': {
    validatePath(this: File) {
      validatePath.call(this)
      const file = statSync(new URL(String(this.uri)), { throwIfNoEntry: false })
      this.exists = file !== undefined
      this.size = file?.size ?? 0
    },
    async base64(this: File) {
      return bytesOf(this).toString('base64')
    },
    /** Apps may remove only what is their own. */
    delete(this: File) {
      const path = fileURLToPath(String(this.uri))
      if (!path.startsWith(cache)) throw new Error(`${path} is not the app's`)
      rmSync(path)
    },
    async digest(this: File, algorithm: string) {
      return createHash(algorithm).update(bytesOf(this)).digest('hex')
    },
  },
})
