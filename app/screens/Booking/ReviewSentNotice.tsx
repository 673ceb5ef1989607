/*
 * Shows a banner for two seconds when the submission of this booking's review form turns to
 * success while the screen is in front. The result lives in the store; whether it has been thanked
 * for is local and lasts as long as the component is mounted.
 */
import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SuccessBanner } from '../../components/ui/SuccessBanner.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { reviewForm } from '../../store/orders/reviews.ts'
import { selectSubmission } from '../../store/submissions.ts'

const { COLORS } = materialTheme

const moment = 2000

/** Thanks whoever left the form before their review was out, for a moment; the form itself thanks all others. */
export const ReviewSentNotice = ({ bookingId }: { bookingId: string }) => {
  const isInFront = useIsFocused()
  const isSent = useSelector(selectSubmission(reviewForm(bookingId))).result === 'success'
  // A success from before mounting counts as thanked, so it does not show up again.
  const [isThanked, setIsThanked] = useState(isSent)
  const isShown = isSent && !isThanked && isInFront
  // Set while rendering, so a success that comes when another screen is in front is used up and
  // not shown on return. The check of isThanked keeps this from looping.
  if (isSent && !isThanked && !isInFront) setIsThanked(true)
  useEffect(() => {
    if (!isShown) return
    const timer = setTimeout(() => setIsThanked(true), moment)
    return () => clearTimeout(timer)
  }, [isShown])
  return (
    isShown && (
      <View style={styles.place}>
        <View style={styles.notice}>
          <SuccessBanner text={`${t('screen:form:Thanks')}, ${t('screen:booking:ReviewSent')}`} />
        </View>
      </View>
    )
  )
}

const styles = StyleSheet.create({
  // Right below the header, over what begins there.
  place: { zIndex: 2 },
  notice: { position: 'absolute', left: BASE, right: BASE, borderRadius: BASE / 2, backgroundColor: COLORS.WHITE },
})
