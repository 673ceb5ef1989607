import { act, fireEvent, screen, within } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { navigate, openWith } from '../../navigation/service.ts'
import { openScreens, startApp } from '../../navigation/testing.tsx'

const isOpen = () => openScreens().endsWith(' SelectWithSearch')
const row = (name: RegExp) => screen.getByRole('radio', { name })
const search = (text: string) => fireEvent.change(screen.getByRole('searchbox'), { target: { value: text } })
const press = (key: string) => fireEvent.keyDown(screen.getByRole('searchbox'), { key })

test('two quick taps open one picker; it goes back, then reports what was typed', async () => {
  await startApp()
  const wasOpen: boolean[] = []
  const given = {
    items: [{ key: 'hoya', label: 'Hoya' }],
    selectedItemId: 'fern',
    canSetAsNewValue: true,
    handleSetSelectedItem: vi.fn(() => void wasOpen.push(isOpen())),
  }
  await act(async () => [openWith('SelectWithSearch', given), openWith('SelectWithSearch', given)])
  await screen.findByRole('radio', { name: 'Hoya', checked: false })

  // The arrow stood on a row of another search: Enter must not take what has come in its place.
  press('ArrowDown')
  search('Moss')
  press('Enter')
  expect(within(row(/^Moss/)).getByRole('img', { name: 'Add' })).toBeTruthy()
  search('fern')
  expect(row(/^fern/).getAttribute('aria-checked')).toBe('true')
  await act(async () => row(/^fern/).click())
  expect(given.handleSetSelectedItem.mock.calls).toEqual([['fern', { key: 'fern', label: 'fern', isToSet: true }]])
  expect(wasOpen).toEqual([false])
})

test('a picker that nobody waits for any more is empty and can be left', async () => {
  await startApp()
  await act(async () => navigate('SelectWithSearch', { handedKey: 'of an earlier page' }))
  expect(await screen.findByRole('heading', { name: 'Nothing found' })).toBeTruthy()
  await act(async () => screen.getByRole('button', { name: 'Back' }).click())
  expect(isOpen()).toBe(false)
})
