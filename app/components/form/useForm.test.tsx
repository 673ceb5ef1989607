import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { yup } from '../../domain/schema.ts'
import { Button } from '../Button.tsx'
import { CheckboxField } from './CheckboxField.tsx'
import { FormInput } from './FormInput.tsx'
import { useForm } from './useForm.ts'

const schema = yup.object({
  email: yup.string().email('Not an address').required('No address'),
  home: yup.object({ town: yup.string().required('No town') }),
  news: yup.boolean().required(),
})
const send = vi.fn()

const blank = { email: '', home: { town: 'Leeds' }, news: false }
const Letter = ({ live = false, stored = blank }) => {
  const form = useForm({ schema, initial: stored, live })
  return (
    <>
      <FormInput label="Address" {...form.text('email')} />
      <FormInput label="Town" {...form.text('home.town')} />
      <CheckboxField label="News" {...form.tick('news')} />
      <Button title="Save" disabled={!form.isChanged} onPress={form.submit(send)} />
    </>
  )
}
const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } })
const canSave = () => screen.getByRole('button', { name: 'Save' }).getAttribute('aria-disabled') !== 'true'
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }))

it('sends sound values only, and says under each field what is wrong', async () => {
  render(<Letter />)
  type('Address', 'iris')
  type('Town', '')
  expect(screen.queryByRole('alert')).toBeNull()
  press('Save')
  expect((await screen.findAllByRole('alert')).map(({ textContent }) => textContent)).toEqual([
    'Not an address',
    'No town',
  ])
  expect(send).not.toHaveBeenCalled()

  type('Address', 'iris@fernquill.test')
  type('Town', 'York')
  fireEvent.click(screen.getByRole('checkbox', { name: 'News' }))
  press('Save')
  await waitFor(() =>
    expect(send.mock.calls[0]?.[0]).toEqual({ email: 'iris@fernquill.test', home: { town: 'York' }, news: true }),
  )
  await waitFor(() => expect(screen.queryByRole('alert')).toBeNull())
})

it('a live form speaks of edited fields only, and what is stored fills the others', async () => {
  const { rerender } = render(<Letter live />)
  expect(canSave()).toBe(false)
  type('Town', '')
  expect((await screen.findByRole('alert')).textContent).toBe('No town')
  type('Town', 'York')
  await waitFor(() => expect(screen.queryByRole('alert')).toBeNull())
  expect(canSave()).toBe(true)

  const stored = { ...blank, email: 'iris@fernquill.test' }
  rerender(<Letter live stored={stored} />)
  await waitFor(() => expect(screen.getByLabelText<HTMLInputElement>('Address').value).toBe(stored.email))
  expect(canSave()).toBe(true)
  rerender(<Letter live stored={{ ...stored, home: { town: 'York' } }} />)
  await waitFor(() => expect(canSave()).toBe(false))
})
