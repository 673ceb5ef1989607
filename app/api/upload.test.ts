import { createServer, type IncomingMessage } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { isUploadImageOverLimitError, storableError } from '../domain/errors.ts'
import type { uploadIdentityDocument } from './selling/identityDocument.ts'
import type { TokenStore } from './tokenStore.ts'
import type { uploadImageOnline } from './upload.ts'

const photo = { uri: 'data:image/png;base64,aGVsbG8=', fileName: 'leaf.png', contentType: 'image/png' }
const tokenStore = { getToken: async () => ({ access_token: 'abc' }) } as unknown as TokenStore

const requests: { url?: string; headers: IncomingMessage['headers']; body: string }[] = []
let answer: { status: number; body: object }
const server = createServer(async (request, response) => {
  const headers = { 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': 'authorization' }
  if (request.method === 'OPTIONS') return response.writeHead(204, headers).end()
  let body = ''
  for await (const chunk of request) body += chunk
  requests.push({ url: request.url, headers: request.headers, body })
  return response.writeHead(answer.status, headers).end(JSON.stringify(answer.body))
})
let upload: typeof uploadImageOnline
let showIdentity: typeof uploadIdentityDocument

beforeAll(async () => {
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve))
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  vi.stubEnv('EXPO_PUBLIC_MARKETPLACE_API_BASE_URL', url)
  vi.stubEnv('EXPO_PUBLIC_PAYMENT_FILES_BASE_URL', url)
  upload = (await import('./upload.ts')).uploadImageOnline
  showIdentity = (await import('./selling/identityDocument.ts')).uploadIdentityDocument
})
afterAll(() => server.close())

test('a photo travels as one part of a body with a boundary, and its id comes back', async () => {
  answer = { status: 200, body: { data: { id: 'image-1', type: 'image' } } }
  expect(await upload(tokenStore, photo)).toBe('image-1')
  const [{ url, headers, body }] = requests as [(typeof requests)[0]]
  expect(url).toMatch(/^\/v1\/api\/images\/upload\?expand=true&.*listing-card=w%3A400%3Bh%3A400%3Bfit%3Acrop/)
  expect(headers.authorization).toBe('Bearer abc')
  const boundary = /^multipart\/form-data; ?boundary=(.+)$/.exec(headers['content-type'] ?? '')?.[1]
  expect(body.split(`--${boundary}`)).toHaveLength(3)
  expect(body).toMatch(/name="image"; filename="leaf.png"\r\nContent-Type: image\/png\r\n\r\nhello\r\n/i)
})

test('a refused photo is a failed upload, and its reason can be told', async () => {
  answer = { status: 413, body: { errors: [{ status: 413, code: 'request-upload-over-limit' }] } }
  const failure = await upload(tokenStore, photo).catch((error: unknown) => storableError(error))
  expect(failure).toMatchObject({ status: 413 })
  expect(isUploadImageOverLimitError(failure as object)).toBe(true)

  answer = { status: 200, body: {} }
  await expect(upload(tokenStore, photo)).rejects.toThrow()
})

test('a photo of a passport goes to the payment provider under a name that tells nothing', async () => {
  answer = { status: 200, body: { id: 'file_1' } }
  expect(await showIdentity(photo)).toBe('file_1')
  const { url, headers, body } = requests.at(-1)!
  expect([url, headers.authorization]).toEqual(['/v1/files', 'Bearer pk_local'])
  expect(body).toMatch(/name="file"; filename="identity-document.jpg"\r\nContent-Type: image\/png\r\n\r\nhello\r\n/i)
  expect(body).toMatch(/name="purpose"\r\n\r\nidentity_document\r\n/)

  answer = { status: 200, body: {} }
  await expect(showIdentity(photo)).rejects.toThrow()
})

test('without a photo nothing is sent', async () => {
  const before = requests.length
  expect(await upload(tokenStore, null)).toBeUndefined()
  expect(requests).toHaveLength(before)
})
