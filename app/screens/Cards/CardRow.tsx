/*
 * Draws a card as a row whose parts depend on the callbacks it gets. With onChoose the card is a
 * radio button, and without it plain content. With onDelete a menu button opens an action sheet
 * through a ref, and the deletion runs from that sheet's option. The row holds no state of its own
 * about the choice or the request; both come in as props.
 */
import { useRef } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { MaskedCardNumber } from '../../components/buying/MaskedCardNumber.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { ActionSheet, type ActionSheetHandle } from '../../components/ui/sheets/ActionSheet.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import type { ChosenCard } from '../../navigation/routes.ts'

const { COLORS } = materialTheme

interface Props {
  card: ChosenCard['card']
  isChosen?: boolean
  /**
   * Shows a spinner and takes the menu away, so no deletion can be started from this row
   * meanwhile. It does not block onChoose.
   */
  isBusy?: boolean
  onChoose?: () => void
  onDelete?: () => void
}

/** One card in a list. The services and the provider name its last digits differently. */
export const CardRow = ({ card, isChosen = false, isBusy = false, onChoose, onDelete }: Props) => {
  // Whichever of the two names is filled wins, last4 first: { last4Digits: '4242' } gives '4242',
  // and with neither it is an empty string.
  const last4 = String(card.last4 ?? card.last4Digits ?? '')
  const look = <MaskedCardNumber brandName={String(card.brand)} last4={last4} />
  // The sheet is mounted beside its button, under the same condition, so the ref is null while the
  // row is busy; hence the optional call.
  const menu = useRef<ActionSheetHandle>(null)

  return (
    <View style={styles.row}>
      {onChoose ? (
        <Tap
          role="radio"
          aria-checked={isChosen}
          aria-label={t('screen:cards:EndingIn', { last4 })}
          style={styles.card}
          onPress={onChoose}
        >
          {look}
          {isChosen && <Icon family="Feather" name="check" size={20} color={COLORS.PRIMARY} />}
        </Tap>
      ) : (
        <View style={styles.card}>{look}</View>
      )}
      {isBusy && <ActivityIndicator color={COLORS.PRIMARY} />}
      {onDelete && !isBusy && (
        <>
          <Tap aria-label={t('screen:cards:Options')} style={styles.more} onPress={() => menu.current?.show()}>
            <Icon family="Feather" name="more-vertical" size={20} />
          </Tap>
          <ActionSheet
            ref={menu}
            title={t('screen:cards:EndingIn', { last4 })}
            options={[{ label: t('screen:form:Delete'), onPress: onDelete, isRemoval: true }]}
          />
        </>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    paddingHorizontal: BASE,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: COLORS.WHITE,
    boxShadow: `0 1px 4px ${COLORS.SHADOW}`,
  },
  card: { flex: 1, minHeight: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  more: { width: 44, height: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center' },
})
