import { registerRootComponent } from 'expo'
import type { ComponentType } from 'react'

/** Draws the app into the page. */
export const registerRoot = (_name: string, Root: ComponentType) => {
  document.addEventListener('keydown', pressWithSpace)
  document.addEventListener('keydown', pressOnce, true)
  document.addEventListener('focusin', showWhole)
  registerRootComponent(Root)
}

/** By themselves only buttons answer the space key. */
function pressWithSpace(event: KeyboardEvent) {
  const control = event.target as HTMLElement
  if (event.key !== ' ' || !control.matches('[role=tab], [role=switch], [role=checkbox], [role=radio]')) return
  event.preventDefault()
  control.click()
}

/** A key that is held down would go on to press whatever button comes into focus next. */
function pressOnce(event: KeyboardEvent) {
  const control = event.target as HTMLElement
  if (event.repeat && event.key === 'Enter' && control.matches('button')) event.preventDefault()
}

/** By themselves browsers scroll only to what is wholly out of sight. */
function showWhole({ target }: FocusEvent) {
  const control = target as HTMLElement
  // A field is scrolled to as one types.
  if (control.matches(':focus-visible:not(input, textarea)')) {
    control.scrollIntoView({ block: 'nearest', inline: 'nearest' })
  }
}
