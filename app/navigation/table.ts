import type { ComponentType } from 'react'
import type { TextKey } from '../i18n/t.ts'
import type { Presentation } from './presentations.ts'

// oxlint-disable-next-line typescript/no-explicit-any -- each screen knows its own params
export type Screen = ComponentType<any>

interface Form {
  /** Drawn above the screen: a chevron or a cross, both leading back. Without it the screen draws its own. */
  readonly header?: 'back' | 'close'
  readonly title?: TextKey
  /** How it comes into view, when not as its stack usually does. */
  readonly as?: Presentation
  /** Opens and closes like a spring on every phone. */
  readonly spring?: true
  readonly swipe?: false
  readonly black?: true
  /**
   * Screens of one route that differ in this can lie on each other; one that is open already is come back to. Without
   * it there is one of them in a stack.
   */
  // oxlint-disable-next-line typescript/no-explicit-any -- each screen knows its own params
  readonly idOf?: (params: any) => string
  /** Stands in while nobody is signed in, and gives way as soon as somebody is. */
  readonly signedOut?: Screen
}

/** One route: the screen itself, or the name of one that is yet to come. */
export type Row = Form & ({ readonly screen: Screen } | { readonly planned: string })

export type Table<Params> = { readonly [Name in keyof Params]: Row }
