import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { additionalOptions, plantTypeOptions } from '../../domain/listings/catalogue.ts'
import { AdditionalCheckboxGroup } from './AdditionalCheckboxGroup.tsx'
import { SingleChoiceCheckboxGroup } from './SingleChoiceCheckboxGroup.tsx'

const title = 'screen:listing:PlantType:Self'

test.each([
  ['Aerial Roots', ['variegated', 'terrestrial-roots'], ['variegated', 'aerial-roots']],
  ['Terrestrial Roots', ['aerial-roots', 'imported'], ['terrestrial-roots', 'imported']],
  ['Aerial Roots', ['variegated', 'aerial-roots'], ['variegated']],
  ['Variegated', ['aerial-roots'], ['variegated', 'aerial-roots']],
])('pressing %s makes of %j %j', (option, value, next) => {
  const onChange = vi.fn()
  render(
    <AdditionalCheckboxGroup
      name="additional"
      title={title}
      options={additionalOptions}
      value={value}
      onChangeValue={onChange}
    />,
  )
  fireEvent.click(screen.getByRole('checkbox', { name: option }))
  expect(onChange.mock.calls).toEqual([['additional', next]])
})

test.each([
  ['Cutting', 'cutting'],
  ['Plant', undefined],
])('pressing %s, where a plant is chosen, leaves %s', (option, next) => {
  const onChange = vi.fn()
  render(
    <SingleChoiceCheckboxGroup
      name="plantType"
      title={title}
      options={plantTypeOptions}
      value="plant"
      onChangeValue={onChange}
    />,
  )
  fireEvent.click(screen.getByRole('checkbox', { name: option }))
  expect(onChange.mock.calls).toEqual([['plantType', next]])
})
