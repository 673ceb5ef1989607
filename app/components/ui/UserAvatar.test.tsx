import { fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { push } from '../../navigation/service.ts'
import { UserAvatar, type UserAvatarProps } from './UserAvatar.tsx'

vi.mock('../../navigation/service.ts', () => ({ push: vi.fn() }))

const handlePress = vi.fn()
beforeEach(() => void vi.clearAllMocks())

test.each<[string, UserAvatarProps, 'nothing' | 'profile' | 'handler']>([
  ['a plain picture', {}, 'nothing'],
  ['a handler alone', { handlePress }, 'nothing'],
  ['a live user', { isLive: true }, 'nothing'],
  ['a user', { userId: 'u1' }, 'profile'],
  ['a user and a handler', { userId: 'u1', handlePress }, 'handler'],
  ['a live user and a handler', { isLive: true, handlePress }, 'handler'],
  ['one to edit', { showAccessory: true, handlePress }, 'handler'],
])('a tap on %s: %s', (_, props, does) => {
  render(<UserAvatar firstName="ivy" lastName="Moss" {...props} />)
  fireEvent.click(screen.getByText('IM'))
  expect(vi.mocked(push).mock.calls).toEqual(does === 'profile' ? [['ProfileModal', { userId: 'u1' }]] : [])
  expect(handlePress).toHaveBeenCalledTimes(does === 'handler' ? 1 : 0)
})

test('the badge for editing is a button of its own', () => {
  render(<UserAvatar firstName="ivy" showAccessory handlePress={handlePress} />)
  fireEvent.click(screen.getByRole('button', { name: 'Edit' }))
  expect(handlePress).toHaveBeenCalledTimes(1)
})
