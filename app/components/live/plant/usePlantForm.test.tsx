import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, cleanup, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { updateRecords } from '../../../store/entities.ts'
import { editRoute } from '../../../store/live/plantForms.ts'
import { createAppStore } from '../../../store/store.ts'
import { PlantForm } from './PlantForm.tsx'
import { usePlantForm } from './usePlantForm.ts'

const { Navigator, Screen } = createStackNavigator()

test('a number that was typed before plants were sold gives way to what is left, also when the form is opened again', () => {
  const store = createAppStore([], {}, () => {})
  store.dispatch(updateRecords({ myUser: () => ({ id: 'holly' }) as never }))
  const Editor = () => {
    const [quantity, setQuantity] = useState(2)
    const plant = { type: 'add', listingId: 'hoya', title: 'Hoya 🌱', price: 2000, quantity } as const
    const { form } = usePlantForm({ route: editRoute('show', 'hoya'), plant })
    return (
      <>
        <PlantForm form={form} photo={null} />
        <button onClick={() => setQuantity(1)}>Sell one</button>
        <output>{form.values.quantity}</output>
      </>
    )
  }
  const open = () =>
    render(
      <Provider store={store}>
        <NavigationContainer>
          <Navigator>
            <Screen name="Editor" component={Editor} />
          </Navigator>
        </NavigationContainer>
      </Provider>,
    )
  const press = (name: RegExp | string) => act(() => screen.getByRole('button', { name }).click())
  const shows = () => screen.getByRole('status').textContent
  open()
  press(/more/)
  expect(shows()).toBe('3')
  cleanup()
  open()
  expect(shows()).toBe('3')
  press('Sell one')
  expect(shows()).toBe('1')
})
