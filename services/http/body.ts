import type { IncomingMessage } from 'node:http'
import { transit } from '../codec.ts'
import { Refusal, invalid } from './refusal.ts'

/** The film of a review may last a minute. */
const limit = 200 * 1024 * 1024

export const readBody = async (request: IncomingMessage): Promise<Buffer> => {
  const parts: Buffer[] = []
  let size = 0
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length
    if (size <= limit) parts.push(part)
  }
  // Only now: a caller that is still sending would not hear it.
  if (size > limit) throw new Refusal(413, 'request-upload-over-limit', 'The upload is too large.')
  return Buffer.concat(parts)
}

/** The fields of a multipart body by name; files among them are blobs. */
const readForm = async (raw: Buffer, type: string) => {
  const form: unknown = await new Response(new Uint8Array(raw), { headers: { 'Content-Type': type } }).formData()
  return Object.fromEntries(form as Iterable<[string, unknown]>)
}

/** Reads a body. Some callers send JSON under another type, and no form begins like JSON. */
export const decodeBody = async (raw: Buffer, type = ''): Promise<unknown> => {
  if (raw.length === 0 || /^(image|video)\//.test(type)) return undefined
  try {
    if (type.startsWith('multipart/')) return await readForm(raw, type)
    const content = raw.toString()
    if (type.startsWith('application/transit+json')) return transit.read(content)
    if (/^\s*[{[]/.test(content)) return JSON.parse(content)
    return type.startsWith('application/x-www-form-urlencoded')
      ? Object.fromEntries(new URLSearchParams(content))
      : content
  } catch {
    throw invalid('The body cannot be read.')
  }
}

/** Lists come as `key[0]=`, `key[1]=`, or as one text with commas: handlers see the latter. */
export const readQuery = (search: URLSearchParams): Record<string, string> => {
  const query: Record<string, string> = Object.create(null)
  for (const [name, value] of search) {
    const key = name.replace(/\[\d*\]$/, '')
    query[key] = key in query ? `${query[key]},${value}` : value
  }
  return query
}
