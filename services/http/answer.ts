import { transit } from '../codec.ts'

export interface Answer {
  readonly status: number
  readonly headers: Readonly<Record<string, string>>
  readonly body?: string | Buffer
}

const answer =
  (type: string) =>
  (body: string | Buffer, status = 200, headers: Record<string, string> = {}): Answer => ({
    status,
    headers: { 'Content-Type': type, 'Cache-Control': 'no-store', ...headers },
    body,
  })

export const text = answer('text/plain; charset=utf-8')
export const page = answer('text/html; charset=utf-8')
export const picture = answer('image/png')

const asJson = answer('application/json; charset=utf-8')
export const json = (value: unknown, status = 200) => asJson(JSON.stringify(value), status)

const asTransit = answer('application/transit+json')
export const transitJson = (value: unknown, status = 200) => asTransit(transit.write(value), status)

export const redirect = (to: string): Answer => ({ status: 302, headers: { Location: to } })
