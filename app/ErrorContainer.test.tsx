import { act, cleanup, render, screen } from '@testing-library/react'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { restartApp } from './device/lifecycle/restart'
import { reportError } from './device/monitoring/crash'
import { ErrorContainer } from './ErrorContainer.tsx'

vi.mock('./device/monitoring/crash', () => ({ reportError: vi.fn() }))
vi.mock('./device/lifecycle/restart', () => ({ restartApp: vi.fn() }))

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())
afterEach(() => {
  cleanup()
  document.body.replaceChildren()
  vi.clearAllMocks()
})

const uncaught = (error: unknown) => act(() => void window.dispatchEvent(new ErrorEvent('error', { error })))
const alerts = () => screen.queryAllByRole('alertdialog')

describe('ErrorContainer', () => {
  it('tells of the first fatal error only, and reports each', () => {
    render(<ErrorContainer>content</ErrorContainer>)
    const [first, second] = [new Error('The pump stopped'), new Error('And again')]
    uncaught(first)
    uncaught(second)
    expect(alerts()).toHaveLength(1)
    expect(alerts()[0]?.textContent).toContain('The pump stopped')
    expect(vi.mocked(reportError).mock.calls).toEqual([[first], [second]])

    screen.getByRole('button', { name: 'Relaunch application' }).click()
    expect(restartApp).toHaveBeenCalledOnce()
    uncaught(new Error('Still'))
    expect(alerts()).toHaveLength(0)
  })

  it('keeps the app alive when a screen cannot be drawn', () => {
    const Broken = () => {
      throw new Error('No such leaf')
    }
    render(
      <ErrorContainer>
        <Broken />
      </ErrorContainer>,
    )
    expect(alerts()[0]?.textContent).toContain('No such leaf')
    expect(reportError).toHaveBeenCalledOnce()
  })

  it('only reports a promise that nobody waited for, and what React has recovered from', () => {
    render(<ErrorContainer>content</ErrorContainer>)
    uncaught(new Error('Minified React error #520; visit https://react.dev/errors/520 for the full message'))
    expect(reportError).toHaveBeenCalledOnce()
    const reason = new Error('Offline')
    window.dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason }))
    expect(reportError).toHaveBeenCalledWith(reason)
    expect(alerts()).toHaveLength(0)
  })
})
