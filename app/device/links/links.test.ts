import { Linking } from 'react-native'
import { expect, test, vi } from 'vitest'
import { getInitialLink, leaveInitialLink } from './links.ts'

test('after a restart the link that started the app counts no more; at the next start it does', async () => {
  vi.spyOn(Linking, 'getInitialURL').mockResolvedValue('fernquill.me://l/42')
  expect(await getInitialLink()).toBe('fernquill.me://l/42')
  await leaveInitialLink()
  expect(await getInitialLink()).toBeNull()
  expect(await getInitialLink()).toBe('fernquill.me://l/42')
})
