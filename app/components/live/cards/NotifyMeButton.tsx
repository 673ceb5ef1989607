import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { Button } from '../../ui/Button.tsx'
import { useClock } from '../../ui/hooks/useClock.ts'
import { MaterialIcon } from '../../ui/MaterialIcon.tsx'
import { reachOf, Tap } from '../../ui/Tap.tsx'
import { materialTheme } from '../../ui/theme.ts'
import { cardButton } from './cardButton.ts'
import { type Announced, useReminder } from './useReminder.ts'

const { DARK_VEIL, TIP, TRUE_BLACK, WHITE } = materialTheme.COLORS
const dark = { primaryColor: TIP, primaryTextColor: TRUE_BLACK }

interface Props {
  show: Announced
  /** A bell on a card, a short button beside another, or the main one of a page. */
  look: 'round' | 'medium' | 'full'
}

/** Reminds somebody of a show before it begins; nothing from then on. */
export const NotifyMeButton = ({ show, look }: Props) => {
  const remind = useReminder(show)
  const isAhead = useClock(now => Date.parse(show.liveDate ?? '') > now)
  if (!isAhead) return null
  if (look === 'round') {
    return (
      <Tap
        aria-label={[t('screen:live:NotifyMe'), show.title].filter(Boolean).join(': ')}
        reach={reachOf(30)}
        onPress={remind}
      >
        <View style={styles.round}>
          <MaterialIcon name="bell-plus" size={16} color={WHITE} />
        </View>
      </Tap>
    )
  }
  if (look === 'medium') {
    return (
      <Button
        {...cardButton}
        {...dark}
        containerStyle={styles.share}
        icon={<MaterialIcon name="bell-plus" size={16} color={TRUE_BLACK} />}
        title={t('screen:live:NotifyMe')}
        onPress={remind}
      />
    )
  }
  return (
    <Button
      {...dark}
      disableWithPrimayStyle
      width={250}
      fontSize={18}
      icon={<MaterialIcon name="bell-plus" size={22} color={TRUE_BLACK} />}
      title={t('screen:live:SaveNotifyMe')}
      onPress={remind}
    />
  )
}

const styles = StyleSheet.create({
  share: { flex: 1, width: 'auto' },
  round: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: DARK_VEIL,
  },
})
