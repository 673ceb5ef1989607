import { readFileSync } from 'node:fs'
import type { Natives } from '../device.ts'

interface File {
  readonly madeFrom: readonly unknown[]
}

export const files = (): Natives => ({
  'FileSystem.FileSystemFile': {
    async base64(this: File) {
      return readFileSync(new URL(String(this.madeFrom[0]))).toString('base64')
    },
  },
})
