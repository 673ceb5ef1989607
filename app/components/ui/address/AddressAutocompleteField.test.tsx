import { act, fireEvent, render, screen } from '@testing-library/react'
import { useCallback, useEffect, useState } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import type { AddressValue } from '../../../domain/place.ts'
import { AddressAutocompleteField } from './AddressAutocompleteField.tsx'

type Answer = (address?: AddressValue) => Promise<void>
/** What each pick waits for, to be answered by hand. Without an address it fails. */
const lookUps: Record<string, Answer> = {}
vi.mock('../../../device/maps/maps', () => ({
  findPlaces: async (typed: string) =>
    ['Miami', 'Austin'].map(town => ({ place_id: town, description: `${typed}, ${town}` })),
  fetchPlace: ({ place_id }: { place_id: string }) =>
    new Promise((resolve, reject) => {
      lookUps[place_id] = address => act(async () => (address ? resolve(address) : reject(new Error('No answer'))))
    }),
  fetchAddress: async (place: unknown) => place,
}))
vi.mock('./useCurrentLocation.ts', () => ({ useCurrentLocation: () => undefined }))

const leeds = {
  address: '1 Old Lane, Leeds',
  street1: '1 Old Lane',
  city: 'Leeds',
  zip: 'LS1',
  country: 'GB',
  state: 'EN',
}
const miami = {
  address: '7 Palm St, Miami',
  street1: '7 Palm St',
  city: 'Miami',
  zip: '33137',
  country: 'US',
  state: 'FL',
}
const austin = { ...miami, address: '9 Oak St, Austin', street1: '9 Oak St', city: 'Austin' }
const others = { name: 'Iris', phone: '+1 415 555 0123', street2: 'Flat 3' }

/** What the form holds, and how the form itself changes it. */
let record: AddressValue
let write: (record: AddressValue) => void
const Form = ({ start, dontResetOnFocus }: { start: AddressValue; dontResetOnFocus?: boolean }) => {
  const [value, setValue] = useState(start)
  useEffect(() => {
    record = value
    write = next => act(() => setValue(next))
  })
  const change = useCallback((_: string, next: AddressValue) => setValue(next), [])
  return <AddressAutocompleteField name="home" label="Address" onChangeText={change} {...{ value, dontResetOnFocus }} />
}
const field = () => screen.getByRole<HTMLInputElement>('combobox')
const type = async (text: string) => {
  fireEvent.change(field(), { target: { value: text } })
  await act(() => vi.advanceTimersByTimeAsync(200))
}
const pick = (town: string) => fireEvent.click(screen.getByRole('option', { name: new RegExp(town) }))

beforeEach(() => {
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

for (const keepsText of [false, true])
  test(`typed over and left without a pick, an address comes back (${keepsText ? 'keeps' : 'clears'} its text)`, async () => {
    render(<Form start={{ ...leeds, ...others }} dontResetOnFocus={keepsText} />)
    fireEvent.focus(field())
    expect(field().value).toBe(keepsText ? leeds.address : '')
    fireEvent.blur(field())
    expect(field().value).toBe(leeds.address)
    expect(record).toEqual({ ...leeds, ...others })

    fireEvent.focus(field())
    await type('7 Pa')
    expect(record).toStrictEqual({ ...others, address: '7 Pa' })
    write({ ...record, street2: 'Flat 4' } as AddressValue)
    fireEvent.blur(field())
    expect(record).toStrictEqual({ ...leeds, ...others, street2: 'Flat 4' })
    expect(screen.queryAllByRole('option')).toEqual([])
  })

test('where there was no address, what was typed stays, however often', async () => {
  render(<Form start={others as AddressValue} />)
  for (const text of ['7 Pa', '7 Palm']) {
    fireEvent.focus(field())
    await type(text)
    fireEvent.blur(field())
    expect(field().value).toBe(text)
    expect(record).toStrictEqual({ ...others, address: text })
  }
})

test('until a pick is known the form has no address, and a late answer to an earlier one never wins', async () => {
  render(<Form start={{ ...leeds, ...others }} />)
  fireEvent.focus(field())
  await type('St')
  pick('Austin')
  await type('St')
  pick('Miami')
  fireEvent.blur(field())
  const picked = { ...others, address: 'St, Miami' }
  expect(record).toStrictEqual(picked)
  await lookUps.Austin!(austin)
  expect(record).toStrictEqual(picked)
  await lookUps.Miami!(miami)
  expect(record).toStrictEqual({ ...miami, ...others })
  expect(field().value).toBe(miami.address)
})

test('a pick that fails says so, ships nowhere, and can be tried again or given up', async () => {
  render(<Form start={leeds} />)
  fireEvent.focus(field())
  await type('St')
  pick('Miami')
  await lookUps.Miami!()
  fireEvent.blur(field())
  expect(screen.getByRole('alert').textContent).toContain('error')
  expect(record).toStrictEqual({ address: 'St, Miami' })

  pick('Miami')
  expect(screen.queryByRole('alert')).toBeNull()
  await lookUps.Miami!()
  fireEvent.focus(field())
  fireEvent.blur(field())
  expect(record).toStrictEqual(leeds)
})

test('an address that the form itself puts there is not replaced by a pick from before', async () => {
  render(<Form start={leeds} />)
  await type('St')
  pick('Miami')
  write(austin)
  await lookUps.Miami!(miami)
  expect(record).toStrictEqual(austin)
  fireEvent.focus(field())
  fireEvent.blur(field())
  expect(record).toStrictEqual(austin)
})
