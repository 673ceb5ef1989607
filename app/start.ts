// What must stand before any other module runs, so that it can rely on it: import this first.
import 'expo'
import { LogBox } from 'react-native'
import { startCrashReporting } from './device/monitoring/crash'
import { installRandomSource } from './device/random'
import { holdSplash } from './device/lifecycle/splash'
import { guardDeviceEventEmitter } from './guardDeviceEventEmitter.ts'

installRandomSource()
guardDeviceEventEmitter()
startCrashReporting()
holdSplash()
// Warnings stay in the console; on the screen they would cover the app.
LogBox.ignoreAllLogs()
