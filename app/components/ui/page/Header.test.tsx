/*
 * Checks where the left button of the header leads, by clicking it and looking at which navigation
 * function was called. The navigation service is replaced by mocks, which `Header` and the `leave`
 * it uses both get, so the choice between going back and going home is tested through the two
 * together.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { beforeEach, expect, test, vi } from 'vitest'
import * as navigation from '../../../navigation/service.ts'
import { Header, type HeaderProps } from './Header.tsx'

// `leave` also asks `canGoBack`, so the mock needs that one although `Header` itself does not
// import it.
vi.mock('../../../navigation/service.ts', () => ({ canGoBack: vi.fn(), goBackNavigation: vi.fn(), navigate: vi.fn() }))

// The mocks are shared by the tests; without this, calls of an earlier one would be counted again.
beforeEach(() => void vi.clearAllMocks())

test.each<[string, HeaderProps, boolean, 'back' | 'home']>([
  ['back', { back: true }, true, 'back'],
  ['back with nothing behind', { back: true }, false, 'home'],
  ['not back', {}, true, 'home'],
  ['modal and back', { back: true, isModal: true }, true, 'back'],
])('%s', (_, props, hasScreenBehind, way) => {
  vi.mocked(navigation.canGoBack).mockReturnValue(hasScreenBehind)
  render(<Header {...props} />)
  fireEvent.click(screen.getByRole('button', { name: props.isModal ? 'Close' : 'Back' }))
  // `[[]]` is one call without arguments, `[]` is no call, so this also fails when both ways are
  // taken.
  expect(vi.mocked(navigation.goBackNavigation).mock.calls).toEqual(way === 'back' ? [[]] : [])
  expect(vi.mocked(navigation.navigate).mock.calls).toEqual(way === 'home' ? [['Home']] : [])
})

test('a handler of the screen takes the place of all that', () => {
  const handleBackPress = vi.fn()
  render(<Header back handleBackPress={handleBackPress} />)
  fireEvent.click(screen.getByRole('button'))
  expect(handleBackPress).toHaveBeenCalledTimes(1)
  expect(navigation.navigate).not.toHaveBeenCalled()
})
