import type { Mail } from './mail.ts'

/** A browser never tells whether its mail link led anywhere. */
export const writeMail = async (_mail: Mail) => false
