import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { leave } from '../../components/ui/page/leave.ts'

/** A step whose purchase is gone, as after a reload, leads back to where one begins. */
export const useLeaveUnless = (isReady: boolean) =>
  useFocusEffect(
    useCallback(() => {
      if (!isReady) leave()
    }, [isReady]),
  )
