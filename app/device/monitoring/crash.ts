import * as Sentry from '@sentry/react-native'
import type { ComponentType } from 'react'
import { redact } from '../../domain/redact.ts'
import { settings } from '../../settings.ts'

export interface CrashUser {
  readonly id?: string
  readonly email?: string
}

/** Only plain values: what was written to the console may hold whole records. */
const plainOf = (data: Record<string, unknown> = {}) =>
  Object.fromEntries(Object.entries(data).filter(([, value]) => typeof value !== 'object'))

/** The reporter's own notes on an event are live objects, and never sent. */
const cleanEvent = <Event extends { sdkProcessingMetadata?: object }>({ sdkProcessingMetadata, ...event }: Event) =>
  ({ ...redact(event), sdkProcessingMetadata }) as Event

export function startCrashReporting() {
  if (!settings.crashReportDsn) return
  Sentry.init({
    dsn: settings.crashReportDsn,
    tracesSampleRate: 1,
    // Else every request would carry its headers, also those to other companies.
    tracePropagationTargets: [],
    sendDefaultPii: false,
    // On iPhones its native part would note each request as well, with the addresses in it, and past what cleans ours.
    enableNetworkBreadcrumbs: false,
    beforeSend: cleanEvent,
    beforeSendTransaction: cleanEvent,
    beforeBreadcrumb: ({ data, ...crumb }) => redact({ ...crumb, data: plainOf(data) }),
  })
}

export function reportError(error: unknown) {
  if (settings.crashReportDsn) Sentry.captureException(error)
  else console.error(redact(error))
}

export const setCrashUser = (user: CrashUser | null) => Sentry.setUser(user)

/** Lets reports tell which screen and which tap came before, but not what was written there: addresses, messages. */
export const wrapRoot = <Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props> =>
  Sentry.wrap(Root, { touchEventBoundaryProps: { extractTextFromChildren: false } })
