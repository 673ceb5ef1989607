import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import type { Natives } from '../device.ts'

interface File {
  readonly madeFrom: readonly unknown[]
}

const bytesOf = (file: File) => readFileSync(new URL(String(file.madeFrom[0])))

export const files = (): Natives => ({
  'FileSystem.FileSystemFile': {
    exists: true,
    async base64(this: File) {
      return bytesOf(this).toString('base64')
    },
    async digest(this: File, algorithm: string) {
      return createHash(algorithm).update(bytesOf(this)).digest('hex')
    },
  },
})
