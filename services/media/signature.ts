import { createHmac, randomBytes } from 'node:crypto'

const secret = randomBytes(32)

/** Proves that an upload was allowed, and what for, without a list of all that was. */
export const signatureOf = (...about: readonly unknown[]) =>
  createHmac('sha256', secret).update(JSON.stringify(about)).digest('hex')
