import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render, screen, waitFor } from '@testing-library/react'
import { useState } from 'react'
import { Provider } from 'react-redux'
import { expect, test } from 'vitest'
import { controlOf } from '../../../../services/controlOf.ts'
import { testServer } from '../../../../services/testServer.ts'
import { settings } from '../../../settings.ts'
import { createAppStore } from '../../../store/store.ts'
import { SupabaseAdminProvider, SupabaseProvider } from './SupabaseProvider.tsx'
import { useAudience } from './usePresence.ts'
import { useRoom } from './useRoom.ts'

const server = testServer()
const { Navigator, Screen } = createStackNavigator()

const Known = ({ by }: { by: string }) => {
  const note = useRoom(room => room.note)
  const { numberOfViewers } = useAudience()
  return <p aria-label={by}>{`${note}, ${numberOfViewers} here`}</p>
}
const reads = (by: string, text: string) => waitFor(() => expect(screen.getByLabelText(by).textContent).toBe(text))

test('the preparation screen hears the room without being in it, and a room of another name begins empty', async () => {
  Object.assign(settings, { realtimeBaseUrl: `${server.url}/services/realtime` })
  const control = controlOf(server.url)
  const Shows = () => {
    const [isInPracticeMode, setIsInPracticeMode] = useState(false)
    return (
      <>
        <button onClick={() => setIsInPracticeMode(true)}>Practise</button>
        <SupabaseAdminProvider liveId="a-show" myUserId="host">
          <Known by="host" />
        </SupabaseAdminProvider>
        <SupabaseProvider liveId="a-show" myUserId="ann" isInPracticeMode={isInPracticeMode}>
          <Known by="ann" />
        </SupabaseProvider>
      </>
    )
  }
  render(
    <Provider store={createAppStore([], {}, () => {})}>
      <NavigationContainer>
        <Navigator>
          <Screen name="Shows" component={Shows} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  for (const by of ['host', 'ann']) await reads(by, 'undefined, 1 here')
  await act(() => control.broadcast('a-show', 'note', { message: 'Hello' }))
  for (const by of ['host', 'ann']) await reads(by, 'Hello, 1 here')

  act(() => screen.getByText('Practise').click())
  await reads('ann', 'undefined, 1 here')
  await reads('host', 'Hello, 0 here')
})
