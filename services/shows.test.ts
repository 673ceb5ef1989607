// @vitest-environment node
import { beforeEach, expect, test } from 'vitest'
import { transit } from './codec.ts'
import { controlOf } from './controlOf.ts'
import { createClient, type TestDocument } from './testing.ts'
import { createShopper } from './shopper.ts'
import { testServer } from './testServer.ts'

const server = testServer()
let ids: Awaited<ReturnType<ReturnType<typeof controlOf>['names']>>
beforeEach(async () => {
  ids = await controlOf(server.url).names()
})

test('followers hear once that a show has begun, from its host alone', async () => {
  const control = controlOf(server.url)
  const [holly, iris] = [await createShopper(server.url, 'holly'), await createShopper(server.url, 'iris')]
  const beat = ({ ask }: typeof holly, show = 'show-soon') => ask('live/heart-beat', { liveId: ids.shows[show] })
  const badges = async () =>
    (await control.data('users')).find(({ metadata }) => metadata.username === 'moss')!.metadata.badgesByUsers
  expect((await beat(iris)).status).toBe(403)
  for (const show of ['show-on-air', 'show-soon', 'show-soon']) expect((await beat(holly, show)).status).toBe(200)
  expect(await badges()).toEqual({ [ids.users.holly!]: 1 })
})

test('the video of a show is recorded once, and can be seen after the host’s app has forgotten about it', async () => {
  const { ask, client } = await createShopper(server.url, 'holly')
  const channel = ids.shows['show-soon']
  const { data: handles } = await ask('start-live-recording', { channel })
  expect(handles).toEqual({ resourceId: expect.any(String), sid: expect.any(String) })
  expect((await ask('start-live-recording', { channel })).data).toEqual(handles)
  await ask('stop-live-recording', { channel, resourceId: null, sid: null })
  const { metadata } = (await client.listings.show({ id: channel })).data.data.attributes
  expect(metadata).toMatchObject({ hasLiveReplay: true, liveReplayUrls: [expect.stringContaining(server.url)] })
})

test('hosts see all of their shows, and everybody those that are on air', async () => {
  const shows = async (path: string, username: string) => {
    const { signIn, cookie } = createClient(server.url)
    await signIn(username)
    const response = await fetch(`${server.url}/api/${path}?per_page=2`, { headers: { 'X-Session-Cookie': cookie() } })
    const { data, meta } = (transit.read(await response.text()) as { data: TestDocument }).data
    const names = data.map(({ id }) =>
      Object.keys(ids.shows)
        .concat(Object.keys(ids.listings))
        .find(name => ids.listings[name] === id.uuid),
    )
    return [...names, meta.totalItems]
  }
  expect(await shows('my-lives', 'holly')).toEqual(['show-coming', 'show-soon', 4])
  expect(await shows('my-lives', 'iris')).toEqual([0])
  expect(await shows('active-lives', 'iris')).toEqual(['show-on-air', 1])
  await controlOf(server.url).put('listing', { publicData: { isFinished: true } }, 'show-on-air')
  expect(await shows('active-lives', 'iris')).toEqual([0])
})

test('whoever asks gets tokens for video calls, and a place among those who may soon host shows', async () => {
  const token = async (path: string) => (await fetch(`${server.url}/services/video/${path}`)).json()
  expect(await token('rtc/a-show/publisher/uid/0')).toEqual({ rtcToken: expect.any(String) })
  expect(await token('rtm/12')).toEqual({ rtmToken: expect.any(String) })
  await (await createShopper(server.url, 'rowan')).ask('live/early-access-request', {})
  expect(await controlOf(server.url).data('mails')).toMatchObject([{ values: { userId: ids.users.rowan } }])
})
