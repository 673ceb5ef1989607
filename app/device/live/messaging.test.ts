import { afterEach, expect, test, vi } from 'vitest'
import { controlOf } from '../../../services/controlOf.ts'
import { testServer } from '../../../services/testServer.ts'
import { settings } from '../../settings.ts'
import { createMessagingClient, type MessagingClient } from './messaging.ts'

const server = testServer()
const clients: MessagingClient[] = []
afterEach(() => Promise.all(clients.splice(0).map(client => client.leaveChannel())))

async function join(userId: string) {
  Object.assign(settings, { realtimeBaseUrl: `${server.url}/services/realtime` })
  const client = createMessagingClient()
  clients.push(client)
  const heard: string[] = []
  client.addListener('MessageReceived', ({ text }, peerId) => heard.push(`${peerId} to me: ${text}`))
  client.addListener('ChannelMessageReceived', (message, member) => heard.push(`${member.userId}: ${message.text}`))
  client.addListener('ChannelMemberJoined', member => heard.push(`${member.userId} is here`))
  client.addListener('ConnectionStateChanged', isConnected => heard.push(isConnected ? 'connected' : 'lost'))
  await client.loginV2(userId)
  await client.joinChannel('a-show')
  return { client, heard }
}

test('members hear who comes, and what is said to all or to them alone', async () => {
  const ann = await join('ann')
  const bob = await join('bob')
  await bob.client.sendMessage({ text: 'hello' })
  const cem = await join('cem')
  await bob.client.sendMessageToPeerV2('ann', { text: 'psst' })
  await controlOf(server.url).broadcast('rtm:a-show', 'message', { from: ['nobody'], text: 1 })
  await cem.client.sendMessage({ text: 'hi' })
  await vi.waitFor(() =>
    expect([ann.heard, bob.heard, cem.heard]).toEqual([
      ['connected', 'bob is here', 'bob: hello', 'cem is here', 'bob to me: psst', 'cem: hi'],
      ['connected', 'cem is here', 'cem: hi'],
      ['connected'],
    ]),
  )
})

test('after a lost connection members hear who is back, and nothing goes out from whoever has left', async () => {
  const ann = await join('ann')
  const bob = await join('bob')
  await controlOf(server.url).channelError('rtm:a-show')
  // Whoever is back first hears of the other.
  const news = () => [ann, bob].flatMap(({ heard }) => heard.slice(heard.indexOf('lost')))
  await vi.waitFor(() => expect(news().filter(line => line === 'connected')).toHaveLength(2))
  await vi.waitFor(() => expect(news().join()).toMatch(/(ann|bob) is here/))
  await bob.client.leaveChannel()
  await expect(bob.client.sendMessage({ text: 'hello' })).rejects.toThrow('not sent')
})
