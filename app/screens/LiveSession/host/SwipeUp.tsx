import { useMemo } from 'react'
import { PanResponder, StyleSheet, View, type ViewStyle } from 'react-native'
import { useLive } from '../../../components/live/channel/LiveProvider.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'

/** A finger that has come so far up means it. */
const enough = 50

/** From the plant on screen a finger draws up what else can be done; on its way it presses nothing. */
export const SwipeUp = ({ children }: { children: React.ReactNode }) => {
  const { openVideoActionsModal } = useLive()
  const { panHandlers } = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => dy < -enough && -dy > Math.abs(dx),
        onPanResponderGrant: openVideoActionsModal,
      }),
    [openVideoActionsModal],
  )
  return (
    <View {...panHandlers} role="region" aria-label={t('screen:live:OnScreen')} style={[styles.area, still]}>
      {children}
    </View>
  )
}

/** Browsers would scroll. */
const still = { touchAction: 'none' } as ViewStyle
const styles = StyleSheet.create({
  // As high as an auction with bids: the buttons above stay where they are, whatever is on screen.
  area: { minHeight: 144, justifyContent: 'flex-end', paddingTop: BASE / 2 },
})
