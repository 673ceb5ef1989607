import { useEffect, useState } from 'react'
import { loadIcons } from '../components/ui/iconFamilies.ts'
import { fetchLaterFonts, useFontsReady } from '../device/appearance/fonts'
import { reportError } from '../device/monitoring/crash'
import { storage } from '../device/storage/storage'
import { store } from '../main.ts'
import { checkVersionUpdate, initApp } from '../store/app.ts'
import { restoreSearchesHistory } from '../store/discovery/search.ts'
import { updateNotifications } from '../store/reminders.ts'
import { restoreToken } from '../store/session.ts'
import { storageKeys } from '../tasks/storageKeys.ts'

/** The way out of a screen must be drawn also when the connection is gone by then. */
const fetchWhatScreensShare = () => {
  void Promise.all([loadIcons('AntDesign'), loadIcons('Feather')])
  fetchLaterFonts()
}

/** Starts the app, once; true as soon as its first screen may be drawn. */
export function useStart(): boolean {
  const [isStarted, setStarted] = useState(false)
  const areFontsReady = useFontsReady()

  useEffect(() => {
    const stored = storage.get(storageKeys.token).catch(reportError)
    void stored.then(token => store.dispatch(restoreToken(token || null)))
    store.dispatch(restoreSearchesHistory())
    store.dispatch(updateNotifications())
    store.dispatch(checkVersionUpdate())
  }, [])

  useEffect(() => {
    if (areFontsReady) store.dispatch(initApp(() => setStarted(true)))
  }, [areFontsReady])

  useEffect(() => {
    if (isStarted) setTimeout(fetchWhatScreensShare, 1000)
  }, [isStarted])

  return isStarted
}
