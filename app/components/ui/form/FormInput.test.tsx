import { cleanup, fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { FormInput } from './FormInput.tsx'
import { PriceInput } from './PriceInput.tsx'

const nothing = () => {}

test('reports edits and blurs by its name, and ties its error to the input', () => {
  const onChangeText = vi.fn()
  const onBlur = vi.fn()
  render(<FormInput name="email" label="E-mail" error="Not an address." {...{ onChangeText, onBlur }} />)
  const input = screen.getByRole('textbox', { name: 'E-mail', description: 'Not an address.' })
  fireEvent.change(input, { target: { value: 'ivy' } })
  fireEvent.blur(input)
  expect(onChangeText).toHaveBeenCalledExactlyOnceWith('email', 'ivy')
  expect(onBlur).toHaveBeenCalledExactlyOnceWith('email')
  expect(input.getAttribute('aria-invalid')).toBe('true')
})

test('what a screen sets wins over what the field sets', () => {
  const draw = (field: React.ReactElement) => {
    render(field)
    return screen.getByRole<HTMLTextAreaElement>('textbox', { name: 'Text' })
  }
  const shared = { name: 'text', label: 'Text', textContentType: 'textarea', onChangeText: nothing } as const
  expect(draw(<FormInput {...shared} />).maxLength).toBe(5000)
  cleanup()
  expect(draw(<FormInput {...shared} maxLength={80} />).maxLength).toBe(80)
  cleanup()
  expect(draw(<PriceInput {...shared} keyboardType="default" multiline={false} />).inputMode).toBe('')
})

test('a disabled amount can be neither edited nor given another currency', () => {
  const open = vi.fn()
  render(
    <PriceInput
      disabled
      name="price"
      label="Price"
      currencyLabel="$"
      onChangeText={nothing}
      handleOpenCurrencyOptions={open}
      handleSeeInformation={open}
    />,
  )
  for (const button of screen.getAllByRole('button')) fireEvent.click(button)
  expect(open).not.toHaveBeenCalled()
  expect(screen.getByRole<HTMLInputElement>('textbox', { name: 'Price' }).disabled).toBe(true)
})

test('a hidden text can be shown', () => {
  render(<FormInput name="password" label="Password" secureTextEntry value="fern" onChangeText={nothing} />)
  const input = screen.getByLabelText<HTMLInputElement>('Password')
  expect(input.type).toBe('password')
  fireEvent.click(screen.getByRole('button', { name: 'Show password' }))
  expect(input.type).toBe('text')
  expect(input.isConnected).toBe(true)
})
