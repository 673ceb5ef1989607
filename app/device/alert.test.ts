import { getByRole, queryByRole } from '@testing-library/dom'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { showAlert } from './alert'

const press = (key: string, shiftKey = false) =>
  document.activeElement?.dispatchEvent(
    new KeyboardEvent('keydown', { key, shiftKey, bubbles: true, cancelable: true }),
  )

const ask = (cancelable?: boolean) => {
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

  it.each([[true], [false]])('with cancelable %j, can be left without a choice accordingly', cancelable => {
    const { dialog, onPress } = ask(cancelable)
    press('Escape')
    dialog.click()
    expect(dialog.isConnected).toBe(!cancelable)
    expect(onPress).not.toHaveBeenCalled()
  })

  it('lets go of whoever has only been told something', () => {
    showAlert({ title: 'Link copied', buttons: [{ text: 'OK' }] })
    press('Escape')
    expect(queryByRole(document.body, 'alertdialog')).toBeNull()
  })
})
