import { act, render } from '@testing-library/react'
import { expect, test } from 'vitest'
import { yup } from '../../../domain/schema.ts'
import { memoPart } from './memoPart.ts'
import { useForm } from './useForm.ts'

const initial = { price: '', box: { width: '5', height: '5' }, isRare: false }
const schema = yup.object({
  price: yup.string().required('No price'),
  box: yup.object({ width: yup.string().max(1, 'Too wide') }),
})
type Form = ReturnType<typeof useForm<typeof initial, unknown>>

test('a part of a form is drawn for its own values and mistakes alone', () => {
  let form!: Form
  const drawn: unknown[] = []
  const Box = memoPart(['box'], ({ form }: { form: Pick<Form, 'values' | 'errors' | 'text'> }) => {
    drawn.push(form.text('box.width'))
    return null
  })
  const Whole = () => {
    form = useForm({ schema, initial })
    return <Box form={form} />
  }
  render(<Whole />)
  const width = (value: string, error?: string) => expect.objectContaining({ value, error })
  act(() => form.change('price', '7'))
  act(() => form.change('isRare', true))
  expect(drawn).toEqual([width('5')])
  act(() => form.change('box.width', '12'))
  act(() => form.change('price', ''))
  act(() => form.check())
  expect(drawn).toEqual([width('5'), width('12'), width('12', 'Too wide')])
})
