/*
 * Runs start.ts ahead of the other imports, then registers the wrapped root.
 */
import './app/start.ts'
import { AppRoot } from './app/AppRoot.tsx'
import { appName } from './app/device/appInfo'
import { wrapRoot } from './app/device/monitoring/crash'
import { registerRoot } from './app/device/root'

registerRoot(appName, wrapRoot(AppRoot))
