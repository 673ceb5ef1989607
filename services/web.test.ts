// @vitest-environment node
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { request } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { startServices } from './server.ts'

const folder = mkdtempSync(join(tmpdir(), 'web-'))
const webRoot = join(folder, 'dist')
let server: Awaited<ReturnType<typeof startServices>>

beforeAll(async () => {
  mkdirSync(join(webRoot, '_expo'), { recursive: true })
  writeFileSync(join(webRoot, 'index.html'), '<title>index</title>')
  writeFileSync(join(webRoot, '_expo/entry-0123456789abcdef0123.js'), `/* ${'leaf '.repeat(1000)}*/`)
  writeFileSync(join(folder, 'secret.txt'), 'secret')
  writeFileSync(join(webRoot, '.hidden.txt'), 'secret')
  server = await startServices({ port: 0, webRoot })
})
afterAll(async () => {
  await server.close()
  rmSync(folder, { recursive: true })
})

test.each(['/', '/l/5c1f0a52', '/shop/moss.and.fern'])('%s opens the app', async path => {
  const response = await fetch(server.url + path)
  expect(await response.text()).toBe('<title>index</title>')
  expect(response.headers.get('Cache-Control')).toBe('no-cache')
})

test('a page of the web site tells the sheet around it where it is', async () => {
  const response = await fetch(`${server.url}/help?fromMobile=1`)
  expect(response.headers.get('Content-Type')).toContain('text/html')
  const html = await response.text()
  expect(html).toContain('<a href="/contact">')
  expect(html).toContain("event: 'navigation'")
})

test('hashed files are kept for good and travel compressed', async () => {
  const response = await fetch(`${server.url}/_expo/entry-0123456789abcdef0123.js`)
  expect(response.headers.get('Content-Type')).toContain('javascript')
  expect(response.headers.get('Cache-Control')).toContain('immutable')
  expect(response.headers.get('Content-Encoding')).toBeTruthy()
  expect(Number(response.headers.get('Content-Length'))).toBeLessThan(1000)
  expect(await response.text()).toMatch(/^\/\* leaf .* \*\/$/)
})

test.each([
  '/../secret.txt',
  '/%2e%2e/secret.txt',
  '/..%2fsecret.txt',
  '/_expo/..%2f..%2fsecret.txt',
  '/.hidden.txt',
  '/none.js',
])('%s is not served', async path => {
  const status = await new Promise(done => {
    const { hostname, port } = new URL(server.url)
    request({ hostname, port, path }, response => done(response.resume().statusCode)).end()
  })
  expect(status).toBe(404)
})

test('pages of another local port may read answers, foreign ones may not', async () => {
  const allowed = async (Origin: string) => {
    const response = await fetch(`${server.url}/api/fees`, { method: 'OPTIONS', headers: { Origin } })
    return response.headers.get('Access-Control-Allow-Origin')
  }
  expect(await allowed('http://localhost:8081')).toBe('http://localhost:8081')
  expect(await allowed('https://evil.example')).toBeNull()
})

test('a short link keeps its code and leads back to the long one', async () => {
  const links = `${server.url}/services/links`
  const link = 'http://localhost/l/1?a=b'
  const body = JSON.stringify({ dynamicLinkInfo: { domainUriPrefix: 'https://fern.example/s', link } })
  const [first, second] = await Promise.all(
    [1, 2].map(async () => {
      const response = await fetch(`${links}/v1/shortLinks`, { method: 'POST', body })
      return ((await response.json()) as { shortLink: string }).shortLink
    }),
  )
  expect(first).toMatch(/^https:\/\/fern\.example\/s\/[\w-]+$/)
  expect(second).toBe(first)

  expect(await (await fetch(`${links}/resolve?link=${first}?x=1`)).json()).toEqual({ url: link })
  expect((await fetch(`${links}/resolve?link=https://fern.example/s/unknown`)).status).toBe(404)
})
