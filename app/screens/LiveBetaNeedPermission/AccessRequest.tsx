import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { useAnnouncement } from '../../components/ui/hooks/useAnnouncement.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { askBetaLiveEarlyAccess } from '../../store/live/earlyAccess.ts'

const { ORANGE, PRIMARY, SECONDARY, SUCCESS } = materialTheme.COLORS

/** The request, and what became of it. */
export const AccessRequest = () => {
  const dispatch = useDispatch()
  const { isLoading, result } = useSelector(({ liveScreen }) => liveScreen.earlyAccess)
  const outcome =
    result && t(result === 'success' ? 'screen:live:AccessRequested' : 'screen:live:liveAuctionFeatureBetaError')
  useAnnouncement(outcome ?? '')

  return (
    <View style={styles.request}>
      {/* The usual red is hard to read on black. */}
      <View role="status" aria-live="polite" style={styles.outcome}>
        {outcome && (
          <AppText center size={result === 'success' ? 18 : 16} color={result === 'success' ? SUCCESS : ORANGE}>
            {outcome}
          </AppText>
        )}
        {result === 'success' && <Icon family="Feather" name="check" size={25} color={SUCCESS} />}
      </View>
      {result !== 'success' && (
        <Button
          title={t('screen:live:requestEarlyAccessButton')}
          width={300}
          primaryColor={SECONDARY}
          primaryTextColor={PRIMARY}
          loading={isLoading}
          onPress={() => dispatch(askBetaLiveEarlyAccess())}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // What is said takes the room of the button, and moves nothing.
  request: { minHeight: 57 + 2 * BASE, width: '100%', alignItems: 'center', justifyContent: 'flex-end' },
  outcome: { minHeight: 2 * BASE, gap: BASE / 2, flexDirection: 'row', alignItems: 'center' },
})
