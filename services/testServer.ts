import { afterAll, beforeAll, beforeEach } from 'vitest'
import { startServices } from './server.ts'
import { createControl } from './testing.ts'

/** Services for the tests of one file: each test finds them as new. */
export function testServer() {
  let server: Awaited<ReturnType<typeof startServices>>
  const control: ReturnType<typeof createControl> = (...request) => createControl(server.url)(...request)
  beforeAll(async () => {
    server = await startServices({ port: 0 })
  })
  beforeEach(() => control('POST', 'reset'))
  afterAll(() => server.close())
  return {
    get url() {
      return server.url
    },
    control,
  }
}
