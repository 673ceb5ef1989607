import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { SuccessBanner } from '../../components/SuccessBanner.tsx'
import { BASE } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'

const moment = 2000

/** Thanks whoever comes back from the review form, for a moment. */
export const ReviewSentNotice = () => {
  const isInFront = useIsFocused()
  const isSent = useSelector(({ AddReviewsScreen }) => AddReviewsScreen.result === 'success')
  // What was sent before says nothing of this order.
  const [isThanked, setIsThanked] = useState(isSent)
  if (!isSent && isThanked) setIsThanked(false)
  const isShown = isInFront && isSent && !isThanked
  useEffect(() => {
    if (!isShown) return
    const timer = setTimeout(() => setIsThanked(true), moment)
    return () => clearTimeout(timer)
  }, [isShown])
  return (
    isShown && (
      <SuccessBanner text={`${t('screen:form:Thanks')}, ${t('screen:booking:ReviewSent')}`} style={styles.notice} />
    )
  )
}

const styles = StyleSheet.create({
  notice: { position: 'absolute', zIndex: 2, top: 3 * BASE, left: BASE, right: BASE },
})
