import type { ComponentType } from 'react'
import { redact } from '../../domain/redact.ts'
import type { CrashUser } from './crash.ts'

/** The last errors, for tests and for whoever looks into the page. */
const errors: unknown[] = []

export function startCrashReporting() {
  Object.assign(globalThis, { fernquillErrors: errors })
}

export function reportError(error: unknown) {
  const safe = redact(error)
  errors.push(safe)
  if (errors.length > 50) errors.shift()
  console.error(safe)
}

export function setCrashUser(_user: CrashUser | null) {}

export const wrapRoot = <Props extends Record<string, unknown>>(Root: ComponentType<Props>) => Root
