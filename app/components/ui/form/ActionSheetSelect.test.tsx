import { act, fireEvent, render, screen, waitFor } from '@testing-library/react'
import { createRef } from 'react'
import { expect, test, vi } from 'vitest'
import type { ActionSheetHandle } from '../sheets/ActionSheet.tsx'
import { ActionSheetSelect } from './ActionSheetSelect.tsx'

const items = ['First', 'Second', 'Third'].map((label, value) => ({ label, value }))

test.each([
  ['First', [['place', 0]]],
  ['Third', [['place', 2]]],
  ['Cancel', []],
])('choosing %s reports %j', async (choice, reports) => {
  const onChange = vi.fn()
  const sheet = createRef<ActionSheetHandle>()
  render(<ActionSheetSelect name="place" items={items} onChangeSelectedValue={onChange} actionsheetRef={sheet} />)
  expect(screen.queryByRole('button')).toBeNull()

  act(() => sheet.current?.show())
  expect(screen.getAllByRole('button').map(({ textContent }) => textContent)).toEqual([
    'First',
    'Second',
    'Third',
    'Cancel',
  ])
  // The second tap of a pair changes nothing.
  const option = screen.getByRole('button', { name: choice })
  fireEvent.click(option)
  fireEvent.click(option)
  await waitFor(() => expect(screen.queryByRole('button')).toBeNull())
  expect(onChange.mock.calls).toEqual(reports)
})
