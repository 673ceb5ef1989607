import { registerRootComponent } from 'expo'
import type { ComponentType } from 'react'

/** Draws the app into the page. */
export const registerRoot = (_name: string, Root: ComponentType) => {
  document.addEventListener('keydown', pressWithSpace)
  registerRootComponent(Root)
}

/** By themselves only buttons answer the space key. */
function pressWithSpace(event: KeyboardEvent) {
  const control = event.target as HTMLElement
  if (event.key !== ' ' || !control.matches('[role=tab], [role=switch], [role=checkbox], [role=radio]')) return
  event.preventDefault()
  control.click()
}
