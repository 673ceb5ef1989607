import type { AlertButton, AlertContent } from './alert.ts'
import { typeface } from './appearance/typeface'

const regular = typeface('Poppins-Regular')
const bold = typeface('Poppins-Bold')

const css = `
.alert { box-sizing: border-box; width: min(320px, 100vw - 48px); padding: 24px 20px 20px; border: 0;
  border-radius: 20px; background: #fff; color: #1f1f1f; box-shadow: 0 12px 40px rgba(14, 56, 29, 0.3);
  font: 15px/1.45 ${regular}, sans-serif; text-align: center; }
.alert::backdrop { background: rgba(14, 56, 29, 0.45); }
.alert h2 { margin: 0; font: 18px/1.4 ${bold}, sans-serif; }
.alert p { max-height: 50vh; margin: 8px 0 0; overflow: auto; overflow-wrap: anywhere; white-space: pre-line; }
.alert div { display: flex; flex-wrap: wrap; gap: 10px; margin-top: 20px; }
.alert button { flex: 1 1 120px; min-height: 44px; padding: 8px 16px; border: 0; border-radius: 22px;
  background: #1b4721; color: #fff; font: 15px/1.3 ${bold}, sans-serif; cursor: pointer; }
.alert button.cancel { background: #e7f0e1; color: #1b4721; }
.alert button.destructive { background: #a61414; }
.alert button:active { opacity: 0.7; }
.alert button:focus-visible { outline: 3px solid #3a7b4d; outline-offset: 2px; }
@media (prefers-reduced-motion: no-preference) { .alert[open] { animation: alert 0.16s ease-out; } }
@keyframes alert { from { opacity: 0; transform: scale(0.95); } }`

const element = <Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  fields: Partial<HTMLElementTagNameMap[Name]> = {},
  ...children: Node[]
) => {
  const made = Object.assign(document.createElement(name), fields)
  made.append(...children)
  return made
}

let count = 0

/** The second tap of a quick pair comes within this time: it was meant for what lay there before. */
const moment = 300
function cover(place: HTMLElement) {
  const glass = element('div')
  glass.style.cssText = 'position: fixed; inset: 0; z-index: 99999'
  place.append(glass)
  setTimeout(() => glass.remove(), moment)
  return glass
}

/** Whether a question stands open. */
export const isAsking = () => document.querySelector('dialog.alert[open]') !== null

/** The browser's own modal element: what lies beneath can be neither reached nor read until it closes. */
export function showAlert({
  title,
  message,
  buttons,
  cancelable = buttons.every(({ onPress }) => !onPress),
}: AlertContent) {
  const id = `alert-${++count}`
  const drawn = buttons.map(({ text, style = 'default', onPress }: AlertButton) =>
    element('button', {
      type: 'button',
      className: style,
      textContent: text,
      onclick: () => {
        leave()
        onPress?.()
      },
    }),
  )
  const dialog = element(
    'dialog',
    { className: 'alert', role: 'alertdialog' },
    element('style', { textContent: css }),
    element('h2', { id, textContent: title }),
    ...(message ? [element('p', { id: `${id}-message`, textContent: message })] : []),
    element('div', {}, ...drawn),
  )
  dialog.setAttribute('aria-labelledby', id)
  if (message) dialog.setAttribute('aria-describedby', `${id}-message`)

  // The event comes only when the browser finds time, and the second tap may be quicker.
  const leave = () => {
    cover(document.body)
    dialog.close()
  }
  dialog.addEventListener('close', () => dialog.remove())
  // The back gesture of a phone's browser.
  dialog.addEventListener('cancel', event => {
    if (!cancelable) event.preventDefault()
  })
  dialog.addEventListener('click', ({ target }) => {
    if (cancelable === true && target === dialog && !glass.isConnected) leave()
  })
  dialog.addEventListener('keydown', event => {
    if (event.key === 'Escape') {
      event.preventDefault()
      if (cancelable && !event.repeat) leave()
    }
    if (event.key === 'Tab') {
      event.preventDefault()
      const at = drawn.indexOf(document.activeElement as HTMLButtonElement) + (event.shiftKey ? -1 : 1)
      drawn.at(at % drawn.length)?.focus()
    }
  })

  const glass = cover(dialog)
  document.body.append(dialog)
  dialog.showModal()
  const safest = buttons.findIndex(({ style }) => style === 'cancel')
  drawn.at(safest)?.focus()
}
