import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { showAlert } from '../../../device/alert'
import { onConnection } from '../../../device/lifecycle/connection'
import { t } from '../../../i18n/t.ts'

/** Says so each time when the network goes: a room without one looks as if nobody spoke. */
export const useNetworkAlert = () =>
  useFocusEffect(
    useCallback(
      () =>
        onConnection(isConnected => {
          if (!isConnected) showAlert({ title: t('screen:user:NetworkLost'), buttons: [{ text: 'OK' }] })
        }),
      [],
    ),
  )
