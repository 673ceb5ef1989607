import type { Device, Natives } from '../device.ts'

interface Frame {
  readonly methodName: string
  readonly lineNumber: number
  readonly column: number
}
interface Uncaught {
  readonly message: string
  readonly stack?: readonly Frame[]
}
interface Report {
  readonly exception?: { readonly values?: readonly { readonly type?: string; readonly value?: string }[] }
}

/** What the app reports as an error is a fault: otherwise it would be lost from sight. */
export const reports = ({ fault }: Device): Natives => ({
  ExceptionsManager: {
    reportException({ message, stack = [] }: Uncaught) {
      const places = stack.slice(0, 8).map(frame => `\n  at ${frame.methodName} ${frame.lineNumber}:${frame.column}`)
      fault(`fatal: ${message}${places.join('')}`)
    },
  },
  RNSentry: {
    async initNativeSdk({ enableNetworkBreadcrumbs = true }: { enableNetworkBreadcrumbs?: boolean }) {
      if (enableNetworkBreadcrumbs) fault('Crash reports of an iPhone would hold the addresses that people type')
      return true
    },
    captureEnvelope: async (envelope: string) => {
      for (const line of atob(envelope).split('\n').filter(Boolean))
        for (const { type, value } of (JSON.parse(line) as Report).exception?.values ?? [])
          fault(`reported: ${type}: ${value}`)
      return true
    },
  },
})
