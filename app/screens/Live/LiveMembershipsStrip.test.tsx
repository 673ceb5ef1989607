import { act, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { updateRecords } from '../../store/entities.ts'
import { authSucceeded } from '../../store/session.ts'
import { createAppStore } from '../../store/store.ts'
import { LiveMembershipsStrip } from './LiveMembershipsStrip.tsx'

test('a plan is called one’s own only once the record tells which it is', () => {
  const store = createAppStore([], {}, () => {})
  store.dispatch(authSucceeded())
  render(
    <Provider store={store}>
      <LiveMembershipsStrip />
    </Provider>,
  )
  expect(screen.getByRole('link', { name: 'Memberships, Free Plan' })).toBeTruthy()
  expect(screen.queryByRole('link', { name: /^My Membership/ })).toBeNull()

  const privateData = { membershipPlanId: 'starterPlan', stripeCustomerId: 'cus_1' }
  act(() => void store.dispatch(updateRecords({ myUser: () => ({ id: 'fern', privateData }) })))
  expect(screen.getByRole('link', { name: 'My Membership, Starter Plan' })).toBeTruthy()
  expect(screen.getByRole('link', { name: /^Memberships, / })).toBeTruthy()
})
