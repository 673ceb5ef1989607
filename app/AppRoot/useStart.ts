import { useEffect, useState } from 'react'
import { fonts } from '../components/theme.ts'
import { reportError } from '../device/crash'
import { useFontsReady } from '../device/fonts'
import { storage } from '../device/storage'
import { store } from '../main.ts'
import { checkVersionUpdate, initApp } from '../store/app.ts'
import { restoreSearchesHistory } from '../store/listings.ts'
import { restoreToken } from '../store/signIn.ts'
import { storageKeys } from '../tasks/storageKeys.ts'

/** Starts the app, once; true as soon as its first screen may be drawn. */
export function useStart(): boolean {
  const [isStarted, setStarted] = useState(false)
  const areFontsReady = useFontsReady(fonts)

  useEffect(() => {
    const stored = storage.get(storageKeys.token).catch(reportError)
    void stored.then(token => store.dispatch(restoreToken(token || null)))
    store.dispatch(restoreSearchesHistory())
    store.dispatch(checkVersionUpdate())
  }, [])

  useEffect(() => {
    if (areFontsReady) store.dispatch(initApp(() => setStarted(true)))
  }, [areFontsReady])

  return isStarted
}
