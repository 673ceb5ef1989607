import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, test } from 'vitest'
import { testRoom } from '../testRoom.tsx'
import { LiveChatInput } from './LiveChatInput.tsx'

const field = () => screen.getByRole<HTMLInputElement>('textbox')
const type = (text: string) => fireEvent.change(field(), { target: { value: text } })
const send = () => act(async () => fireEvent.click(screen.getByRole('button', { name: 'Send message' })))

test('a line that does not go out stays, also in a room that opens anew, and so does what is typed after it', async () => {
  const { connection, said, InRoom } = testRoom()
  const { unmount } = render(<LiveChatInput />, { wrapper: InRoom })
  connection.isThere = false
  type(' What a leaf ')
  await send()
  expect(screen.getByRole('alert').textContent).toContain('did not go out')
  unmount()

  render(<LiveChatInput />, { wrapper: InRoom })
  expect(field().value).toBe(' What a leaf ')
  connection.isThere = true
  fireEvent.click(screen.getByRole('button', { name: 'Send message' }))
  type(' What a leaf and')
  await waitFor(() => expect(field().value).toBe('and'))
  expect(said).toEqual(['What a leaf'])
})

test('whoever is muted is told so, and keeps what they have typed', async () => {
  const { room, said, InRoom } = testRoom()
  render(<LiveChatInput />, { wrapper: InRoom })
  type('Sorry')
  act(() => room.change(now => ({ ...now, mutedUsers: ['ann'] })))
  await send()
  expect(document.querySelector('dialog')?.textContent).toContain('You have been muted')
  expect([said, field().value]).toEqual([[], 'Sorry'])
})
