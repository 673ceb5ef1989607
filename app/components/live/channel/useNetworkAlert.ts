import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { showAlert } from '../../../device/alert'
import { onConnection } from '../../../device/lifecycle/connection'
import { t } from '../../../i18n/t.ts'

/** Says so when the network goes: a room without one looks as if nobody spoke. On a shaky one it says so once. */
export function useNetworkAlert() {
  const isTold = useRef(false)
  useFocusEffect(
    useCallback(
      () =>
        onConnection(isConnected => {
          if (isConnected || isTold.current) return
          isTold.current = true
          const onPress = () => void (isTold.current = false)
          showAlert({ title: t('screen:user:NetworkLost'), buttons: [{ text: 'OK', onPress }] })
        }),
      [],
    ),
  )
}
