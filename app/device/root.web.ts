import { registerRootComponent } from 'expo'
import type { ComponentType } from 'react'

/** Draws the app into the page. */
export const registerRoot = (_name: string, Root: ComponentType) => registerRootComponent(Root)
