import { containing } from '../../domain/containing.ts'
import type { Choice } from '../../navigation/routes.ts'

export interface Row extends Choice<unknown> {
  /** What was typed, offered as a value of its own. */
  readonly isToSet?: true
}

/** The rows for what was typed, and itself as the last one where it may be a new value. */
export function choicesFor(items: readonly Row[], typed: string, canSetAsNewValue = false): readonly Row[] {
  const found = containing(items, item => item.label, typed)
  const text = typed.trim()
  const isNew = text !== '' && !items.some(item => item.label?.toLowerCase() === text.toLowerCase())
  return canSetAsNewValue && isNew ? [...found, { key: text, label: text, isToSet: true }] : found
}
