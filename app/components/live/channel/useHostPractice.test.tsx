import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen } from '@testing-library/react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { now } from '../../../device/clock'
import { deepMergeEntities } from '../../../domain/records/entities.ts'
import { updateRecords } from '../../../store/entities.ts'
import { createAppStore } from '../../../store/store.ts'
import { useHostPractice } from './useHostPractice.ts'

const { Navigator, Screen } = createStackNavigator()
const Practice = () => <p role="status">{String(useHostPractice('show'))}</p>

test('nobody is on air before their show is read, and whoever is stays there, whatever becomes of its date', () => {
  const store = createAppStore([], {}, () => {})
  render(
    <Provider store={store}>
      <NavigationContainer>
        <Navigator>
          <Screen name="Practice" component={Practice} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  const isPractice = () => screen.getByRole('status').textContent
  const plan = (minutes: number) =>
    act(() => {
      const publicData = { liveDateTimestamp: now() + minutes * 60_000 }
      store.dispatch(updateRecords({ listings: all => deepMergeEntities(all, 'show', { _id: 'show', publicData }) }))
    })
  expect(isPractice()).toBe('undefined')
  plan(5)
  expect(isPractice()).toBe('true')
  plan(-1)
  expect(isPractice()).toBe('false')
  plan(5)
  expect(isPractice()).toBe('false')
})
