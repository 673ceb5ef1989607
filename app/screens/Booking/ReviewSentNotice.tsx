import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { SuccessBanner } from '../../components/SuccessBanner.tsx'
import { BASE } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { reviewForm } from '../../store/reviews.ts'
import { selectSave } from '../../store/saves.ts'

const moment = 2000

/** Thanks whoever left the form before their review was out, for a moment; the form itself thanks all others. */
export const ReviewSentNotice = ({ bookingId }: { bookingId: string }) => {
  const isInFront = useIsFocused()
  const isSent = useSelector(selectSave(reviewForm(bookingId))).result === 'success'
  const [isThanked, setIsThanked] = useState(isSent)
  const isShown = isSent && !isThanked && isInFront
  if (isSent && !isThanked && !isInFront) setIsThanked(true)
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
