import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { useSelector } from '../../../store/hooks.ts'
import { Button } from '../../ui/Button.tsx'
import { useClock } from '../../ui/hooks/useClock.ts'
import { Icon } from '../../ui/Icon.tsx'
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

/** Reminds somebody of a show before it begins; nothing from then on. Once that is set, another press offers the calendar. */
export const NotifyMeButton = ({ show, look }: Props) => {
  const remind = useReminder(show)
  const isSet = useSelector(({ remindedShows }) => remindedShows.ids.includes(show.id))
  const isAhead = useClock(now => Date.parse(show.liveDate ?? '') > now)
  if (!isAhead) return null
  if (look === 'round') {
    return (
      <Tap
        aria-label={[t(isSet ? 'screen:live:ReminderSet' : 'screen:live:NotifyMe'), show.title]
          .filter(Boolean)
          .join(': ')}
        reach={reachOf(30)}
        onPress={remind}
      >
        <View style={styles.round}>
          <Bell isSet={isSet} size={16} color={WHITE} />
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
        icon={<Bell isSet={isSet} size={16} color={TRUE_BLACK} />}
        title={t(isSet ? 'screen:live:ReminderSet' : 'screen:live:NotifyMe')}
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
      icon={<Bell isSet={isSet} size={22} color={TRUE_BLACK} />}
      title={t(isSet ? 'screen:live:ReminderSet' : 'screen:live:SaveNotifyMe')}
      onPress={remind}
    />
  )
}

const Bell = ({ isSet, ...look }: { isSet: boolean; size: number; color: string }) =>
  isSet ? <Icon family="Feather" name="check" {...look} /> : <MaterialIcon name="bell-plus" {...look} />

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
