/*
 * Drives the selection screen inside the started app, from opening its route to pressing its
 * buttons, and checks what the caller's callback gets. Both tests begin with the same three chosen
 * ids, one of which belongs to no item.
 */
import { act, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { openWith } from '../../navigation/service.ts'
import { openScreens, startApp } from '../../navigation/testing.tsx'

const items = ['Aruba', 'Benin', 'Chad'].map(item => ({ id: item[0]!, item }))

async function open() {
  await startApp()
  const handleSetSelectedItems = vi.fn()
  const given = { items, selectedItemIds: ['A', 'of another list', 'B'], handleSetSelectedItems }
  await act(async () => openWith('MultiSelectWithSearch', given))
  // Waiting for the checked box makes sure that the screen is there before the first tap.
  await screen.findByRole('checkbox', { name: 'Aruba', checked: true })
  return handleSetSelectedItems
}
const tap = (role: string, name: string) => act(async () => screen.getByRole(role, { name }).click())
const chips = () => screen.queryAllByRole('button', { name: /^Delete/ }).map(chip => chip.getAttribute('aria-label'))

test('reports in the order of choosing, with an id that it does not know', async () => {
  const report = await open()
  // Chips stand newest first and leave out the id without a text.
  expect(chips()).toEqual(['Delete Benin', 'Delete Aruba'])
  await tap('checkbox', 'Aruba')
  await tap('checkbox', 'Chad')
  expect(chips()).toEqual(['Delete Chad', 'Delete Benin'])
  await tap('button', 'Delete Chad')
  await tap('checkbox', 'Chad')
  expect(report).not.toHaveBeenCalled()
  await tap('button', 'Validate')
  // One call with one argument. Aruba was taken out, and Chad was added, removed and added again,
  // so it comes last.
  expect(report.mock.calls).toEqual([[['of another list', 'B', 'C']]])
  expect(openScreens()).not.toContain('MultiSelect')
})

test('the cross reports nothing', async () => {
  const report = await open()
  await tap('checkbox', 'Chad')
  await tap('button', 'Close')
  expect(openScreens()).not.toContain('MultiSelect')
  expect(report).not.toHaveBeenCalled()
})
