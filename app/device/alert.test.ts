import { getByRole, queryByRole } from '@testing-library/dom'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { type AlertContent, showAlert } from './alert'

const press = (key: string, shiftKey = false) =>
  document.activeElement?.dispatchEvent(
    new KeyboardEvent('keydown', { key, shiftKey, bubbles: true, cancelable: true }),
  )

const ask = (cancelable?: AlertContent['cancelable']) => {
  const onPress = vi.fn()
  showAlert({
    title: 'Cancel this order?',
    message: 'It cannot be undone.',
    buttons: [
      { text: 'Keep', style: 'cancel' },
      { text: 'Cancel it', style: 'destructive', onPress },
    ],
    cancelable,
  })
  return { dialog: getByRole(document.body, 'alertdialog', { name: 'Cancel this order?' }), onPress }
}

afterEach(() => document.body.replaceChildren())

describe('showAlert in the browser', () => {
  it('runs the pressed button once and is gone', () => {
    const { dialog, onPress } = ask()
    getByRole(dialog, 'button', { name: 'Cancel it' }).click()
    expect(onPress).toHaveBeenCalledOnce()
    expect(queryByRole(document.body, 'alertdialog')).toBeNull()
  })

  it('begins at the safe choice and keeps the focus inside', () => {
    ask()
    const walk = [document.activeElement?.textContent]
    for (const shift of [false, false, true]) {
      press('Tab', shift)
      walk.push(document.activeElement?.textContent)
    }
    expect(walk).toEqual(['Keep', 'Cancel it', 'Keep', 'Cancel it'])
  })

  it.each([
    [true, false, false],
    ['byBack', true, false],
    [false, true, true],
  ] as const)(
    'with cancelable %j it is there after a tap beside it: %j, and after Escape: %j',
    async (cancelable, afterTap, afterKey) => {
      const { dialog, onPress } = ask(cancelable)
      // A quick tap was meant for what lay there before.
      await vi.waitFor(() => expect(dialog.querySelector(':scope > div[style]')).toBeNull())
      dialog.click()
      expect(dialog.isConnected).toBe(afterTap)
      press('Escape')
      expect(dialog.isConnected).toBe(afterKey)
      expect(onPress).not.toHaveBeenCalled()
    },
  )

  it('lets go of whoever has only been told something', () => {
    showAlert({ title: 'Link copied', buttons: [{ text: 'OK' }] })
    press('Escape')
    expect(queryByRole(document.body, 'alertdialog')).toBeNull()
  })
})
