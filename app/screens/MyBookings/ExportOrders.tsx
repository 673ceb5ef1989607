/*
 * Shows a button and the sheet that it opens, with the export form inside. The choice is held here
 * and not in the form, so it lasts for as long as this component stays mounted. The overlay and
 * the form share one close function, which also resets an export that is still being sent.
 */
import { useState } from 'react'
import { Animated, StyleSheet, useWindowDimensions } from 'react-native'
import { useDispatch } from 'react-redux'
import { Button } from '../../components/ui/Button.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { Overlay } from '../../components/ui/sheets/Overlay.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { ExportRange } from '../../domain/orders/exportRanges.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { resetExports } from '../../store/orders/orderExport.ts'
import { ExportForm } from './ExportForm.tsx'

const { COLORS } = materialTheme

/** Opens a sheet in which sellers have a list of their sales sent to them. What they chose there stays chosen. */
export const ExportOrders = () => {
  const { width } = useWindowDimensions()
  const [isOpen, setIsOpen] = useState(false)
  // Without the cast the range would be inferred as any string, and the state would not fit what
  // the form expects.
  const [choice, setChoice] = useState({ readyToShipOnly: true, range: 'Last7days' as ExportRange })
  const dispatch = useDispatch()
  const isSending = useSelector(state => state.orderExport.isLoading)
  const close = () => {
    setIsOpen(false)
    // The sheet may still be on its way out when the answer comes: nobody reads it there.
    if (isSending) dispatch(resetExports())
  }
  return (
    <>
      <Button
        noPadding
        title={t('screen:booking:ExportOrdersModalCTA')}
        icon={<Icon family="Feather" name="download" size={13} color={COLORS.WHITE} />}
        fontSize={13}
        width={92}
        height={32}
        containerStyle={styles.button}
        onPress={() => setIsOpen(true)}
      />
      <Overlay aria-label={t('screen:booking:ExportOrdersTitle')} isOpen={isOpen} close={close}>
        {arrival => {
          // The sheet comes in from the right and leaves to the left. On a window 400 wide, a
          // value of 0.5 puts it at 200 while open and at -200 once closed. At 1 both ranges give
          // 0, so a sheet that has fully arrived does not jump when the side changes.
          const away = arrival.interpolate({ inputRange: [0, 1], outputRange: [isOpen ? width : -width, 0] })
          return (
            <Animated.View style={[styles.box, { transform: [{ translateX: away }] }]}>
              <ExportForm choice={choice} choose={setChoice} close={close} />
            </Animated.View>
          )
        }}
      </Overlay>
    </>
  )
}

/**
 * The automatic vertical margins centre the box, and the height limit leaves some of the window
 * free around a long form.
 */
const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', marginTop: 2 },
  box: {
    maxHeight: '90%',
    marginVertical: 'auto',
    marginHorizontal: BASE,
    borderRadius: BASE,
    backgroundColor: COLORS.WHITE,
  },
})
