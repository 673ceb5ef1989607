/*
 * Checks that screen readers can tell empty photo slots apart: with no photos given, three slots
 * have three names, the first without a number.
 */
import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { ImagesPickerField } from './ImagesPickerField.tsx'

test('each free place for a photo has a name of its own', () => {
  render(<ImagesPickerField name="images" numberOfImages={3} onChangeValue={() => {}} />)
  const names = screen.getAllByRole('button').map(place => place.getAttribute('aria-label'))
  expect(names).toEqual(['Add a photo', 'Add photo 2 of 3', 'Add photo 3 of 3'])
})
