import { getByRole } from '@testing-library/dom'
import { act, renderHook } from '@testing-library/react'
import { Provider } from 'react-redux'
import { afterEach, expect, it, vi } from 'vitest'
import { createAppStore } from '../../store/store.ts'
import { useNewPicture } from './useNewPicture.ts'

const takePhoto = vi.hoisted(() => vi.fn())
vi.mock('../../device/media/photos', () => ({ takePhoto, choosePhotos: takePhoto }))

afterEach(() => document.body.replaceChildren())

const alert = () => getByRole(document.body, 'alertdialog')

it.each([
  ['may not be used', async () => 'denied', 'Permission denied for camera'],
  ['does not open', () => Promise.reject(new Error('no camera')), 'An error has occured'],
])('a camera that %s says so', async (_, take, words) => {
  takePhoto.mockImplementation(take)
  const store = createAppStore([], {}, () => {})
  const { result } = renderHook(useNewPicture, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  })
  result.current()
  await act(async () => getByRole(alert(), 'button', { name: 'Take a photo' }).click())
  await vi.waitFor(() => expect(alert().textContent).toContain(words))
  expect(store.getState().user.isSavingPicture).toBe(false)
})
