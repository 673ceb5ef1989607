// @vitest-environment node
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { beforeEach, expect, test } from 'vitest'
import { createShopper } from './shopper.ts'
import { createClient } from './testing.ts'
import { testServer } from './testServer.ts'

const server = testServer()
let id: string
beforeEach(async () => {
  const { orders } = (await server.control('GET', 'names')) as { orders: Record<string, string> }
  id = orders['order-purchased']!
})

test('a photo gets into a chat by a signature that is good for one', async () => {
  const photo = await readFile(join(import.meta.dirname, '../app/assets/icon.png'))
  const { ask } = await createShopper(server.url, 'iris')
  const sign = async () => {
    const { data } = await ask('file-signature', { transactionId: id })
    return data as { signature: string; apikey: string; cloudname: string; timestamp: number; publicId: string }
  }
  const upload = async ({ cloudname, apikey, publicId, ...signed }: Awaited<ReturnType<typeof sign>>, file: string) => {
    const form = { file, ...signed, timestamp: `${signed.timestamp}`, api_key: apikey, public_id: publicId }
    const body = new FormData()
    for (const [name, value] of Object.entries(form)) body.append(name, value)
    const path = `${server.url}/services/media/v1_1/${cloudname}/auto/upload`
    const response = await fetch(path, { method: 'POST', body })
    return { status: response.status, ...((await response.json()) as { secure_url?: string }) }
  }
  const file = `data:image/png;base64,${photo.toString('base64')}`
  const signed = await sign()
  expect((await upload({ ...signed, publicId: 'mine' }, file)).status).toBe(401)
  expect((await upload(signed, 'data:image/png;base64,aGVsbG8=')).status).toBe(400)
  const { secure_url = '' } = await upload(signed, file)
  expect(secure_url).toMatch(/\.png$/)
  expect(Buffer.from(await (await fetch(secure_url)).arrayBuffer())).toEqual(photo)
  expect((await upload(signed, file)).status).toBe(401)
  expect((await upload(await sign(), file)).status).toBe(200)

  const noah = await createShopper(server.url, 'noah')
  expect((await noah.ask('file-signature', { transactionId: id })).status).toBe(403)
})

test('a file of a review is sent where and as its target says', async () => {
  const target = async (username: string, type: string) => {
    const { signIn, session } = createClient(server.url)
    await signIn(username)
    const headers = { authorization: `Bearer ${session.token!.access_token}`, 'file-content-type': type }
    const response = await fetch(`${server.url}/services/media/v1/booking/${id}/file`, { headers })
    return { status: response.status, ...((await response.json()) as Record<'urlToUpload' | 'urlToRead', string>) }
  }
  const { urlToUpload, urlToRead, metadata } = (await target('iris', 'video/mp4')) as Awaited<
    ReturnType<typeof target>
  > & { metadata: object }
  // As a phone films in a minute.
  const film = Buffer.alloc(40_000_000, 'a film')
  const put = async (type: string, more: object) => {
    const headers = { 'Content-Type': type, ...more }
    return (await fetch(urlToUpload, { method: 'PUT', headers, body: film })).status
  }
  expect([await put('video/mp4', {}), await put('image/png', metadata)]).toEqual([403, 403])
  expect((await fetch(urlToRead)).status).toBe(404)
  expect(await put('video/mp4', metadata)).toBe(200)
  const read = await fetch(urlToRead)
  expect(read.headers.get('Content-Type')).toBe('video/mp4')
  expect(film.equals(Buffer.from(await read.arrayBuffer()))).toBe(true)

  expect((await target('iris', 'text/html')).status).toBe(400)
  expect((await target('noah', 'video/mp4')).status).toBe(403)
})
