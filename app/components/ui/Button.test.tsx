import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { Button, type ButtonProps } from './Button.tsx'

const rgb = (color: string) => color.match(/\d+/g)?.slice(0, 3).join(' ')

const draw = (props: ButtonProps) => {
  render(<Button title="Buy" {...props} />)
  const frame = getComputedStyle(screen.getByRole('button', { name: 'Buy' }))
  const title = getComputedStyle(screen.getByText('Buy'))
  return { filling: rgb(frame.backgroundColor), title: rgb(title.color), line: title.textDecorationLine }
}

const green = '27 71 33'
const white = '255 255 255'

test.each<[string, ButtonProps, object]>([
  ['solid', {}, { filling: green, title: white }],
  ['solid by another name', { solidSecondary: true }, { filling: green, title: white }],
  ['inverted', { invertColor: true }, { filling: white, title: green }],
  ['outlined', { secondary: true }, { filling: white, title: green }],
  ['outlined before link', { secondary: true, clear: true }, { filling: white, title: green }],
  ['link', { clear: true }, { title: '58 123 77', line: 'underline' }],
  ['disabled', { disabled: true }, { filling: '235 235 235' }],
  ['disabled in its colours', { disabled: true, disableWithPrimayStyle: true }, { filling: green, title: white }],
])('%s', (_, props, look) => expect(draw(props)).toMatchObject(look))

test('presses count unless the button is disabled or busy', () => {
  const onPress = vi.fn()
  const { rerender } = render(<Button title="Buy" onPress={onPress} />)
  const press = () => fireEvent.click(screen.getByRole('button'))
  press()
  rerender(<Button title="Buy" onPress={onPress} loading />)
  press()
  rerender(<Button title="Buy" onPress={onPress} disabled />)
  press()
  expect(onPress).toHaveBeenCalledTimes(1)
})
