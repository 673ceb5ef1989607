import { render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { StripeErrorBanner } from './StripeErrorBanner.tsx'

test.each([
  ['expired_card', /has expired/],
  ['account_number', /account number/],
  ['bank_account[account_number]', /account number/],
  ['account[individual][address][postal_code]', /ZIP code/],
  ['constructor', /^An error has occured/],
  ['no code at all', /^An error has occured/],
  [undefined, /^An error has occured/],
])('what the provider calls %s is explained', (error, text) => {
  render(<StripeErrorBanner error={error} />)
  expect(screen.getByRole('alert').textContent).toMatch(text)
})
