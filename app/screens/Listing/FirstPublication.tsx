import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { Overlay } from '../../components/ui/sheets/Overlay.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectOwnToCurrentUser } from '../../store/listings/listingSelectors.ts'

const { COLORS } = materialTheme

/** Congratulates a seller on a plant that has just gone online; it comes and goes by itself. */
export const FirstPublication = ({ listingId }: { listingId: string }) => {
  const isOwn = useSelector(selectOwnToCurrentUser(listingId))
  const isFocused = useIsFocused()
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    if (!isOwn) return
    const coming = setTimeout(() => setIsOpen(true), 2000)
    const going = setTimeout(() => setIsOpen(false), 7000)
    return () => {
      clearTimeout(coming)
      clearTimeout(going)
    }
  }, [isOwn])

  return (
    <Overlay
      aria-label={t('screen:listing:Congratulations')}
      isOpen={isOpen && isFocused}
      close={() => setIsOpen(false)}
    >
      {arrival => (
        <Animated.View
          role="alert"
          aria-live="polite"
          style={[styles.box, { opacity: arrival, transform: [{ scale: arrival }] }]}
        >
          <AppText h5 bold center>
            {t('screen:listing:Congratulations')}
          </AppText>
          <AppText p center>
            {t('screen:listing:CongratulationsContent')}
          </AppText>
        </Animated.View>
      )}
    </Overlay>
  )
}

const styles = StyleSheet.create({
  box: {
    margin: 'auto',
    width: '86%',
    maxWidth: 320,
    padding: 1.5 * BASE,
    gap: BASE / 2,
    borderRadius: BASE,
    backgroundColor: COLORS.WHITE,
    pointerEvents: 'none',
  },
})
