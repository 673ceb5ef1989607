import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { showAlert } from '../../device/alert'
import { openUrl } from '../../device/links/openUrl'
import { reportError } from '../../device/monitoring/crash'
import { checkStoreVersion } from '../../device/storeVersion'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'

/** Whoever presses it away sees it again. */
const showMaintenance = () =>
  showAlert({
    title: t('screen:home:AlertMaintenanceTitle'),
    message: t('screen:home:AlertMaintenanceBody'),
    buttons: [{ text: t('screen:home:AlertMaintenanceCTA'), onPress: showMaintenance }],
  })

/** Nobody gets past these: the marketplace rests, or this version of the app is too old for it. */
export function useHomeAlerts() {
  const hasMaintenance = useSelector(({ App }) => App.hasMaintenance)
  useEffect(() => {
    if (hasMaintenance) showMaintenance()
  }, [hasMaintenance])

  const hasNotice = useSelector(({ App }) => App.needUpdate)
  const isAsking = useRef(false)
  const askToUpdate = useCallback((storeUrl: string) => {
    if (isAsking.current) return
    isAsking.current = true
    const update = () => {
      isAsking.current = false
      openUrl(storeUrl)
    }
    showAlert({
      title: t('screen:home:AlertPleaseUpdateTitle'),
      message: t('screen:home:AlertPleaseUpdateBody'),
      buttons: [{ text: t('screen:home:AlertPleaseUpdateCTA'), onPress: update }],
    })
  }, [])
  useFocusEffect(
    useCallback(() => {
      let isHere = true
      checkStoreVersion()
        .then(({ isUpdateNeeded, storeUrl }) => isHere && (isUpdateNeeded || hasNotice) && askToUpdate(storeUrl))
        .catch(reportError)
      return () => {
        isHere = false
      }
    }, [askToUpdate, hasNotice]),
  )
}
