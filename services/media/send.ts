import { createHash } from 'node:crypto'
import { type Answer, picture } from '../http/answer.ts'
import type { Call } from '../http/router.ts'

/** A picture or a film, which browsers need not fetch twice. */
export const send = ({ headers }: Call, body: Buffer, type = 'image/png'): Answer => {
  const kept = {
    'Content-Type': type,
    ETag: `"${createHash('sha1').update(body).digest('hex')}"`,
    'Cache-Control': 'public, max-age=600',
  }
  return headers['if-none-match'] === kept.ETag ? { status: 304, headers: kept } : picture(body, 200, kept)
}
