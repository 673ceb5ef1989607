import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { LogoLoader } from '../../components/ui/page/LogoLoader.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  text: string
  /** Nothing goes on any more. */
  isDone?: boolean
  /** Without one there is no way out, either. */
  next?: { readonly title: string; readonly onPress: () => void }
}

/** Stands in place of the payment step while nothing can be paid there. */
export const PaymentStatus = ({ text, isDone, next }: Props) => {
  useAnnouncement(text)
  const content = (
    <>
      <AppText h5 center role="status" aria-live="polite">
        {text}
      </AppText>
      {isDone ? (
        <Icon family="Feather" name="check-circle" size={72} color={COLORS.PRIMARY} style={styles.done} />
      ) : (
        <LogoLoader />
      )}
    </>
  )
  if (!next) return <View style={[styles.page, styles.alone]}>{content}</View>
  return (
    <ScreenFrame back contentStyle={styles.page} footer={<Button {...next} />}>
      {content}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  page: { justifyContent: 'center', gap: BASE, paddingBottom: 4 * BASE },
  done: { alignSelf: 'center' },
  alone: { flex: 1, paddingHorizontal: BASE, backgroundColor: COLORS.WHITE },
})
