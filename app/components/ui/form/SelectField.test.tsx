/*
 * Checks what the select field shows for a value and what it reports once something is picked.
 * Opening a screen is replaced by a mock, so no navigation runs: the tests read what was handed to
 * it and call the handler themselves, as the screen would.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import { openWith } from '../../../navigation/service.ts'
import { SelectField, type SelectFieldProps } from './SelectField.tsx'

vi.mock('../../../navigation/service.ts', () => ({ openWith: vi.fn() }))
// The mock is shared, and without this a click in an earlier test would count in the one that
// expects no call.
beforeEach(() => vi.mocked(openWith).mockClear())

const items = [
  { key: 'monstera', label: 'Monstera' },
  { key: 'sell', label: 'screen:listing:Type:Sell' },
]
/**
 * Not cleared between tests, which is why they look at the last call only.
 */
const onChange = vi.fn()
const draw = (props: Partial<SelectFieldProps<string>>) =>
  render(
    <SelectField
      name="genus"
      label="Genus"
      placeholder="Choose"
      items={items}
      onChangeSelectedValue={onChange}
      {...props}
    />,
  )

// The button's name joins label and shown text. For "US" that text is empty but not undefined, so
// the placeholder does not step in and "Genus" stands alone.
test.each([
  ['the label of its item', 'monstera', 'Genus, Monstera'],
  ['the text of a key', 'sell', 'Genus, Sell'],
  ['a value of its own as a label', 'PHILODENDRON', 'Genus, Philodendron'],
  ['nothing for a value too short to have a label', 'US', 'Genus'],
  ['the placeholder without a value', '', 'Genus, Choose'],
])('shows %s', (_, selectedValue, name) => {
  draw({ selectedValue })
  expect(screen.getByRole('button', { name })).toBeTruthy()
})

test.each([
  ['its key', false, 'monstera'],
  ['its label where the form wants that', true, 'Monstera'],
])('reports of what was picked %s', (_, shouldBeFormatted, value) => {
  draw({ shouldBeFormatted, selectedValue: 'sell' })
  fireEvent.click(screen.getByRole('button'))
  const handed = vi.mocked(openWith).mock.calls[0]![1]
  expect(handed).toMatchObject({ items, selectedItemId: 'sell', title: 'Genus' })
  // The check narrows the type, as other screens are handed no such handler.
  if ('handleSetSelectedItem' in handed) handed.handleSetSelectedItem('monstera', items[0]!)
  expect(onChange).toHaveBeenLastCalledWith('genus', value)
})

test('opens nothing while it is disabled', () => {
  draw({ disabled: true })
  fireEvent.click(screen.getByRole('button'))
  expect(openWith).not.toHaveBeenCalled()
})
