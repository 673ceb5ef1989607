import { DeviceEventEmitter } from 'react-native'
import { expect, it, vi } from 'vitest'
import { reportError } from './device/monitoring/crash'
import { guardDeviceEventEmitter } from './guardDeviceEventEmitter.ts'

vi.mock('./device/monitoring/crash', () => ({ reportError: vi.fn() }))

it('logs a listener that throws, and the code that sent the event goes on', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue()
  const heard = vi.fn()
  const error = new Error('listener broke')
  guardDeviceEventEmitter()
  DeviceEventEmitter.addListener('fine', heard)
  DeviceEventEmitter.addListener('keyboardDidShow', () => {
    throw error
  })

  DeviceEventEmitter.emit('fine', 1, 2)
  DeviceEventEmitter.emit('keyboardDidShow', { height: 300, token: 'abc' })

  expect(heard).toHaveBeenCalledWith(1, 2)
  expect(log.mock.calls).toEqual([
    ["Erreur lors de l'appel de l'événement: keyboardDidShow", [{ height: 300, token: '[removed]' }]],
    ["Détails de l'erreur:", error],
  ])
  expect(reportError).toHaveBeenCalledWith(error)
})
