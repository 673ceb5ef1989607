import { act, renderHook } from '@testing-library/react'
import { expect, test } from 'vitest'
import { testRoom } from '../testRoom.tsx'
import { useNoteEditor } from './useNoteEditor.ts'

function open() {
  const { InRoom, room, ...rest } = testRoom()
  const { result } = renderHook(useNoteEditor, { wrapper: InRoom })
  return {
    ...rest,
    text: () => result.current.text,
    type: (text: string) => act(() => result.current.type(text)),
    save: () => act(() => result.current.save()),
    hear: (note: string) => act(() => room.change(now => ({ ...now, note }))),
  }
}

test('a note that comes in does not replace what the host is typing, and only a changed one is published', async () => {
  const { said, text, type, save, hear } = open()
  await save()
  hear('Monday')
  expect(text()).toBe('Monday')
  type('Monday ')
  await save()
  expect(said).toEqual([])

  type('Friday ')
  hear('Sunday')
  expect(text()).toBe('Friday ')
  await save()
  expect([said, text()]).toEqual([['Friday'], 'Friday'])
})

test('a note that does not go out stays, to be sent again', async () => {
  const { connection, said, text, type, save } = open()
  connection.isThere = false
  type('Friday')
  await save()
  expect(document.querySelector('dialog')?.textContent).toContain('did not go out')
  connection.isThere = true
  expect(text()).toBe('Friday')
  await save()
  expect(said).toEqual(['Friday'])
})
