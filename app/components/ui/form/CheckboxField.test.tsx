import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { CheckboxField } from './CheckboxField.tsx'

test.each([
  { checked: true, invertValueBehavior: false, reported: false },
  { checked: false, invertValueBehavior: false, reported: true },
  { checked: undefined, invertValueBehavior: false, reported: true },
  // The form holds the opposite of what the box shows.
  { checked: true, invertValueBehavior: true, reported: true },
  { checked: false, invertValueBehavior: true, reported: false },
])('ticked $checked, inverted $invertValueBehavior: reports $reported', ({ reported, ...props }) => {
  const handleChange = vi.fn()
  render(<CheckboxField name="terms" icon="🌱" label="I agree" handleChange={handleChange} {...props} />)
  const box = screen.getByRole('checkbox', { name: '🌱 I agree' })
  expect(box.getAttribute('aria-checked')).toBe(String(Boolean(props.checked)))
  fireEvent.click(box)
  expect(handleChange).toHaveBeenCalledExactlyOnceWith('terms', reported)
})
