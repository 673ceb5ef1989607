import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { askFirst } from '../../../components/ui/sheets/askFirst.ts'
import { askBeforeClosing } from '../../../device/lifecycle/askBeforeClosing'
import { t } from '../../../i18n/t.ts'

/**
 * Whatever leads to a page further down, such as a notification about the feed, closes the room on its way: a host on air
 * may have tapped on it by mistake. Who goes back means it. A browser that loads its page anew does not come back here.
 */
export function useAskBeforeLeaving(isOnAir: boolean) {
  const navigation = useNavigation()
  useEffect(() => (isOnAir ? askBeforeClosing() : undefined), [isOnAir])
  useEffect(() => {
    if (!isOnAir) return
    return navigation.addListener('beforeRemove', removal => {
      const { action } = removal.data
      if (action.type !== 'NAVIGATE') return
      removal.preventDefault()
      askFirst({ title: t('screen:live:LeaveOnAir') }, () => navigation.dispatch(action))
    })
  }, [navigation, isOnAir])
}
