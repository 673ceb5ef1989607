import { NavigationRouteContext } from '@react-navigation/native'
import { act, renderHook } from '@testing-library/react'
import { useState } from 'react'
import { expect, test } from 'vitest'
import { testRoom } from '../testRoom.tsx'
import { HostToolsProvider, useHostTools } from './HostToolsProvider.tsx'

test('photo mode opens with a room that is opened for a photo, and each time that one is asked for again', () => {
  const { InRoom } = testRoom()
  let ask = (_openPhotoMode: boolean) => {}
  const Screen = ({ children }: { children: React.ReactNode }) => {
    const [openPhotoMode, setOpenPhotoMode] = useState(true)
    ask = setOpenPhotoMode
    return (
      <NavigationRouteContext value={{ key: 'room', name: 'LiveSession', params: { openPhotoMode } }}>
        <InRoom>
          <HostToolsProvider>{children}</HostToolsProvider>
        </InRoom>
      </NavigationRouteContext>
    )
  }
  const { result } = renderHook(useHostTools, { wrapper: Screen })
  expect(result.current.isInScreenShotMode).toBe(true)
  act(() => result.current.setIsInScreenShotMode(false))
  expect(result.current.isInScreenShotMode).toBe(false)
  act(() => ask(false))
  act(() => ask(true))
  expect(result.current.isInScreenShotMode).toBe(true)
})
