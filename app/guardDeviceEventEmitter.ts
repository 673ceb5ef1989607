import { DeviceEventEmitter } from 'react-native'
import { reportError } from './device/monitoring/crash'
import { redact } from './domain/redact.ts'

interface Emitter {
  emit(this: unknown, name: string, ...args: unknown[]): void
}

/** A listener that throws on a native event must not reach the native code that sent it: there it ends the app. */
export function guardDeviceEventEmitter() {
  const emitter: Emitter = DeviceEventEmitter
  const { emit } = emitter
  emitter.emit = function (name, ...args) {
    try {
      emit.call(this, name, ...args)
    } catch (error) {
      console.error(`Erreur lors de l'appel de l'événement: ${name}`, redact(args))
      console.error("Détails de l'erreur:", redact(error))
      reportError(error)
    }
  }
}
