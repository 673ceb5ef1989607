import { fireEvent, render, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { getMoneyToCents } from '../../../domain/money.ts'
import { yup } from '../../../domain/schema.ts'
import { Button } from '../Button.tsx'
import { CheckboxField } from './CheckboxField.tsx'
import type * as Frame from './FieldFrame.tsx'
import { FormInput } from './FormInput.tsx'
import { NumberStepperField } from './NumberStepperField.tsx'
import { PriceInput } from './PriceInput.tsx'
import { SelectField } from './SelectField.tsx'
import { useForm } from './useForm.ts'
import { FieldScope } from './wrongFields.tsx'

/** One entry for each time that a field was drawn: all of them draw a frame. */
const drawn: unknown[] = []
vi.mock('./FieldFrame.tsx', async original => {
  const { FieldFrame } = await original<typeof Frame>()
  const Counted: typeof FieldFrame = props => {
    drawn.push(props.label)
    return <FieldFrame {...props} />
  }
  return { FieldFrame: Counted }
})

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
const type = (name: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name }), { target: { value } })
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

const cents = yup.number().transform((_, typed) => getMoneyToCents(Number(typed)))
const offer = yup.object({ price: cents, reserve: cents.min(yup.ref('price'), 'Less than the price') })

it('amounts are sent in cents, with those that were edited apart, and a complaint goes with its cause, wherever that was', async () => {
  const Offer = () => {
    const form = useForm({ schema: offer, initial: { price: '20', reserve: '' } })
    return (
      <>
        <PriceInput label="Price" {...form.text('price')} />
        <PriceInput label="Reserve" {...form.text('reserve')} />
        <Button title="Save" onPress={form.submit(send)} />
      </>
    )
  }
  render(<Offer />)
  type('Reserve', '19.99')
  press('Save')
  expect(screen.getByRole('alert').textContent).toBe('Less than the price')
  type('Price', '12.5')
  expect(screen.queryByRole('alert')).toBeNull()
  press('Save')
  expect(send).toHaveBeenLastCalledWith({ price: 1250, reserve: 1999 }, expect.anything())
  // Another way to write the stored price is no other price.
  type('Price', '20.00')
  type('Reserve', '25')
  press('Save')
  expect(send).toHaveBeenLastCalledWith({ price: 2000, reserve: 2500 }, { reserve: 2500 })
})

it('a key draws its own field again, and no other', () => {
  const names = Array.from({ length: 30 }, (_, i) => `Note ${i}`)
  const genera = [{ key: 'hoya', label: 'Hoya' }]
  const initial = { notes: {} as Record<string, string>, price: '', stock: 1, genus: 'hoya', isRare: false }
  const LongForm = () => {
    const form = useForm({ schema: yup.object(), initial, live: true })
    return (
      <>
        {names.map(name => (
          <FormInput key={name} label={name} {...form.text(`notes.${name}`)} />
        ))}
        <PriceInput label="Price" {...form.text('price')} />
        <NumberStepperField label="Stock" {...form.value('stock')} />
        <SelectField label="Genus" items={genera} {...form.pick('genus')} />
        <CheckboxField label="Rare" {...form.tick('isRare')} />
        <Button title="Save" disabled={!form.isValid || !form.isChanged} />
      </>
    )
  }
  render(<LongForm />)
  expect(drawn.length).toBeGreaterThan(names.length)
  for (const label of ['Note 7', 'Price']) {
    drawn.length = 0
    type(label, '5')
    expect(drawn).toEqual([label])
  }
  expect(canSave()).toBe(true)
})

it('leads to the first mistake of its own sheet when it is refused, not to one of the page beneath', () => {
  render(
    <FieldScope>
      <FormInput name="page" label="Page" error="Wrong" onChangeText={() => {}} />
      <FieldScope>
        <Letter />
      </FieldScope>
    </FieldScope>,
  )
  type('Town', '')
  press('Save')
  expect(document.activeElement).toBe(screen.getByRole('textbox', { name: 'Address' }))
  type('Address', 'iris@fernquill.test')
  press('Save')
  expect(document.activeElement).toBe(screen.getByRole('textbox', { name: 'Town' }))
})
