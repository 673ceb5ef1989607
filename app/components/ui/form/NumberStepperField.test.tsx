/*
 * Checks which numbers the stepper reports to a form and what its input shows afterwards. A small
 * form holds the value in state and hands it back, as the field needs to show what it reported,
 * while a list shared by the tests records each report in order.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { NumberStepperField } from './NumberStepperField.tsx'

/** Every value the form is told. */
let told: number[] = []

const Form = ({ from, ...limits }: { from?: number; minValue?: number; maxValue?: number; step?: number }) => {
  const [value, setValue] = useState(from)
  const change = (_: string, value: number) => {
    told.push(value)
    setValue(value)
  }
  return <NumberStepperField name="stock" label="Stock" value={value} onChangeValue={change} {...limits} />
}
const draw = (form: React.ReactElement) => {
  told = []
  render(form)
  const input = screen.getByRole<HTMLInputElement>('spinbutton', { name: 'Stock' })
  return {
    input,
    type: (value: string) => fireEvent.change(input, { target: { value } }),
    press: (name: RegExp) => fireEvent.click(screen.getByRole('button', { name })),
  }
}

// Each row types, then leaves the field, with 7 to start and limits of 5 and 20. A 12 is told
// while typing and not again on leaving, as the value is 12 by then.
test.each([
  ['a number in reach at once', '12', [12], '12'],
  ['a number too high when one leaves', '300', [20], '20'],
  ['a number too low when one leaves', '2', [5], '5'],
  ['only the digits', '1x.2', [12], '12'],
  ['nothing of an empty field, which shows its number again', '', [], '7'],
])('takes %s', (_, typed, reported, shown) => {
  const { input, type } = draw(<Form from={7} minValue={5} maxValue={20} />)
  type(typed)
  fireEvent.blur(input)
  expect(told).toEqual(reported)
  expect(input.value).toBe(shown)
})

// It starts without a value, so counting begins at 0: 2, 4, then 6 by the arrow key. The third
// press on "more" finds its button disabled and adds nothing to the list.
test('buttons and arrow keys move it by its step and stop at its ends', () => {
  const { input, press } = draw(<Form minValue={1} maxValue={6} step={2} />)
  press(/more/)
  press(/more/)
  fireEvent.keyDown(input, { key: 'ArrowUp' })
  press(/more/)
  fireEvent.keyDown(input, { key: 'ArrowDown' })
  press(/fewer/)
  expect(told).toEqual([2, 4, 6, 4, 2])
})
