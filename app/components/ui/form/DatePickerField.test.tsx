import { render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { DatePickerField } from './DatePickerField.tsx'

test.each([
  ['', 'End, Choose a date'],
  ['2027-03-05T03:30:00.000Z', 'End, Thu, Mar 4, 2027 10:30 PM'],
])('shows "%s" as "%s"', (value, name) => {
  vi.stubEnv('TZ', 'America/New_York')
  render(<DatePickerField name="end" label="End" placeholder="Choose a date" value={value} />)
  expect(screen.getByRole('button', { name })).toBeTruthy()
  vi.unstubAllEnvs()
})
