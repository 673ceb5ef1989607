/*
 * Draws the shipping fields in a working form with their actual rules and a store, then checks
 * what a seller sees and can press. The tests start from one whole address, or from the same one
 * with a single part changed, so that this part accounts for the outcome.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { yup } from '../../../domain/schema.ts'
import { noPackage, type ShipFromAddress } from '../../../domain/selling/shipFrom.ts'
import { createAppStore } from '../../../store/store.ts'
import { useForm } from '../../ui/form/useForm.ts'
import { ShippingFields } from './ShippingFields.tsx'
import { shippingRules } from './shippingRules.ts'

const portland = {
  address: 'All of it',
  street1: '1 Fern Way',
  city: 'Portland',
  state: 'OR',
  zip: '97209',
  country: 'US',
}

const Form = ({ from }: { from: ShipFromAddress }) => {
  const start = {
    shippingAddressFrom: from,
    shippingPackage: noPackage,
    ownShipping: false,
    ownPlatformShipping: false,
  }
  // Keeps the object of the first render. A new start is built each time, but the form and its
  // rules go on with the same initial values.
  const [initial] = useState(start)
  const form = useForm({ schema: yup.object(shippingRules(initial, false)), initial })
  return (
    <>
      <ShippingFields form={form} />
      <button type="button" onClick={form.check}>
        Check
      </button>
    </>
  )
}
/**
 * The rate reminder among the fields reads the user from the store, so they cannot be drawn
 * without a Provider.
 */
const open = (from: ShipFromAddress) =>
  render(<Form from={from} />, { wrapper: props => <Provider store={createAppStore([], {}, () => {})} {...props} /> })

test('an address that lacks something opens its fields, and they stay once it is whole', () => {
  open({ ...portland, zip: '' })
  const zip = screen.getByRole<HTMLInputElement>('textbox', { name: 'Postcode/ Zip' })
  fireEvent.change(zip, { target: { value: '9' } })
  // This compares the element itself and not just its name: had the card come in between, or the
  // fields been mounted anew, it would be another one and the seller would have lost their place.
  expect(screen.getByRole('textbox', { name: 'Postcode/ Zip' })).toBe(zip)
  expect(zip.value).toBe('9')
})

test('what is wrong with an address shows while its card is closed, and with its street once it is open', () => {
  open({ ...portland, country: 'CA' })
  fireEvent.click(screen.getByRole('button', { name: 'Check' }))
  const abroad = 'You cannot post your listing outside of the United States'
  // getByRole throws when it finds more than one alert, so this also proves that the message shows
  // only once.
  expect(screen.getByRole('alert').textContent).toBe(abroad)
  fireEvent.click(screen.getByRole('button', { name: 'Edit your shipping address' }))
  expect(screen.getByRole('alert').textContent).toBe(abroad)
})

test('the boxes are one choice; whoever takes one back makes another', () => {
  open(portland)
  const press = (name: RegExp) => {
    fireEvent.click(screen.getByRole('radio', { name }))
    return screen.getByRole('radio', { checked: true }).getAttribute('aria-label')
  }
  // With both flags false the buyer pays. Pressing that box again takes it back, and
  // ShippingChoice pairs it with 'pickUp'.
  expect(press(/^Buyer Pays/)).toBe('Pick up')
  // A plant that is picked up needs no box, so its fields are gone.
  expect(screen.queryByText('Package Dimensions')).toBeNull()
  expect(press(/^I Pay/)).toBe('I Pay ($45 1 Day UPS)')
  // The first press on this box chose it; the second takes it back and lands on its pair,
  // 'buyerPays'.
  expect(press(/^I Pay/)).toBe('Buyer Pays ($45 1 Day UPS)')
})

test('from abroad plants can only be picked up', () => {
  open({ ...portland, country: 'CA' })
  // The flags are the same as in the test before, where they meant that the buyer pays. Here the
  // country alone makes it a pick-up and removes the other boxes.
  expect(screen.getAllByRole('radio')).toEqual([screen.getByRole('radio', { name: 'Pick up', checked: true })])
})
