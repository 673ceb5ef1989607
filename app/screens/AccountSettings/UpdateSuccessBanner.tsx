import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

const duration = 4000

/** Tells of a save for a moment, or until one leaves the screen. */
export const UpdateSuccessBanner = () => {
  const [isOver, setIsOver] = useState(false)
  const text = t('screen:form:UpdateWithSuccess')
  useAnnouncement(text)
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(() => setIsOver(true), duration)
      return () => {
        clearTimeout(timer)
        setIsOver(true)
      }
    }, []),
  )

  if (isOver) return null
  return (
    <View role="alert" aria-live="polite" style={styles.line}>
      <Icon family="Feather" name="check" size={26} color={COLORS.SUCCESS_DARK} />
      <AppText p center color={COLORS.SUCCESS_DARK} style={styles.text}>
        {text}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: BASE / 2, marginTop: BASE / 2 },
  text: { flexShrink: 1 },
})
