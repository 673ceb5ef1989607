import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { showAlert } from '../../device/alert'
import { type ListingMove, listingMoveOf } from '../../domain/selling/listingMove.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { idle } from '../../store/reducer.ts'
import { closeDraftListing, closeListing, openListing } from '../../store/selling/listingWrites.ts'
import { Button } from '../ui/Button.tsx'
import { useOfThisVisit } from '../ui/hooks/useOfThisVisit.ts'
import { useOnceInFront } from '../ui/hooks/useOnceInFront.ts'
import { Icon } from '../ui/Icon.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { type SaveProps, savingButton } from './saveWays.ts'

const { COLORS } = materialTheme

const moves = {
  Close: { begin: closeListing, icon: 'eye-off', color: COLORS.ERROR },
  Delete: { begin: closeDraftListing, icon: 'trash', color: COLORS.ERROR },
  Open: { begin: openListing, icon: 'eye', color: COLORS.SUCCESS_DARK },
} as const

interface Props extends SaveProps {
  /** A new listing and a copy have none yet. */
  listingId?: string
  isPublished: boolean
  /** Then the page stays when its listing was closed or opened again. */
  isChanged: boolean
  /** There is nothing left to do on the page. */
  onDone: () => void
}

/**
 * What can be done with a listing beside editing it: saved for later, copied, closed, opened again, or deleted as long as
 * it is a draft.
 */
export const ListingHeaderActions = (props: Props) => {
  const { listingId = '', isPublished, isChanged, onDone } = props
  const dispatch = useDispatch()
  const move = useSelector(({ entities }) => {
    const listing = entities.listings[listingId]
    return listing && listingMoveOf(listing)
  })
  const [begun, setBegun] = useState<ListingMove>()
  const { isLoading, result } = useOfThisVisit(useSelector(state => state.listingMoves[listingId] ?? idle))
  // What an earlier visit has begun leaves the form open that this one is for.
  useOnceInFront(begun !== undefined && result === 'success', () => {
    if (begun === 'Delete' || !isChanged) onDone()
  })

  const ask = () =>
    move &&
    showAlert({
      title: t(`screen:listing:Confirm${move}Title`),
      message: t(`screen:listing:Confirm${move}Body`),
      cancelable: true,
      buttons: [
        { text: t('screen:form:Cancel'), style: 'cancel' },
        {
          text: t(`screen:listing:Confirm${move}CTA`),
          style: move === 'Open' ? 'default' : 'destructive',
          onPress: () => {
            setBegun(move)
            dispatch(moves[move].begin(listingId))
          },
        },
      ],
    })
  const duplicate = savingButton(props, 'duplicate', isLoading)

  return (
    <View style={styles.actions}>
      {!isPublished && (
        <Button
          {...savingButton(props, 'quit')}
          clear
          noPadding
          height={40}
          fontSize={14}
          containerStyle={styles.quit}
          title={t('screen:listing:EditListingQuit')}
          titleStyle={styles.link}
        />
      )}
      <Button
        {...(isPublished ? pill : bare)}
        {...duplicate}
        {...offIf(duplicate.disabled)}
        aria-label={t('screen:listing:Duplicate')}
      />
      {move && (
        <Button
          {...bare}
          aria-label={t(`screen:listing:Confirm${move}CTA`)}
          icon={<Icon family="Feather" name={moves[move].icon} size={20} color={moves[move].color} />}
          loading={isLoading}
          {...offIf(props.running !== undefined)}
          onPress={ask}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  // Large letters leave the cross its room.
  actions: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2, maxWidth: '100%', paddingLeft: 3 * BASE },
  quit: { width: 'auto', flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
  button: { width: 'auto', minWidth: 40 },
  off: { opacity: 0.4 },
})

/** The look of a button without words does not change by itself. */
const offIf = (disabled: boolean) => ({ disabled, containerStyle: [styles.button, disabled && styles.off] })

const bare = {
  clear: true,
  noPadding: true,
  height: 40,
  icon: <Icon family="Feather" name="copy" size={20} color={COLORS.TRUE_BLACK} />,
} as const
const pill = {
  noPadding: true,
  buttonStyle: { paddingHorizontal: BASE },
  height: 34,
  fontSize: 13,
  primaryColor: COLORS.BLACK,
  title: t('screen:listing:Duplicate'),
  icon: <Icon family="Feather" name="copy" size={16} color={COLORS.WHITE} />,
  iconRight: true,
} as const
