import { registerRootComponent } from 'expo'
import type { ComponentType } from 'react'

/** Draws the app into the page. */
export const registerRoot = (_name: string, Root: ComponentType) => {
  document.addEventListener('keydown', pressWithSpace)
  document.addEventListener('keydown', goAround)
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

const steps: Record<string, number> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 }
/** The rows of a long list leave the keys to that. */
const radio = '[role=radio][tabindex="0"]'

/** The arrow keys lead from one radio button to the next. They choose none: some choices lead to another page. */
function goAround(event: KeyboardEvent) {
  const control = event.target as HTMLElement
  const group = control.matches(radio) && control.closest('[role=radiogroup]')
  const step = steps[event.key]
  // With these, browsers leave the page or move a window.
  if (!group || !step || event.altKey || event.ctrlKey || event.metaKey) return
  event.preventDefault()
  const all = [...group.querySelectorAll<HTMLElement>(radio)]
  all.at((all.indexOf(control) + step) % all.length)?.focus()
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
