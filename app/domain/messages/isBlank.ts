import type { Message } from '../records/records.ts'

/** Nothing to look at, such as a message of spaces. It counts among those that were read all the same. */
export const isBlank = ({ text, image }: Message) => !text && !image
