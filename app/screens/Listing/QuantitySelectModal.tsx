import { useImperativeHandle, useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { BindingButton } from '../../components/ui/BindingButton.tsx'
import { NumberStepperField } from '../../components/ui/form/NumberStepperField.tsx'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { BottomSheet, type BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { SheetBar } from '../../components/ui/sheets/SheetBar.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, lineHeightOf, materialTheme } from '../../components/ui/theme.ts'
import { isAndroid } from '../../device/platform'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

export interface QuantitySelectHandle {
  readonly openModal: () => void
  readonly closeModal: () => void
}
interface Props {
  ref: React.Ref<QuantitySelectHandle>
  currentStock: number
  onConfirm: (quantity: number) => void
}

/** Asks how many. It keeps what was chosen while the page is open, and measures it against the stock as it is now. */
export const QuantitySelectModal = ({ ref, currentStock, onConfirm }: Props) => {
  const [quantity, setQuantity] = useState(1)
  const sheet = useRef<BottomSheetHandle>(null)
  const room = useBottomRoom()
  const isConfirmed = useRef(false)
  const close = () => sheet.current?.close()
  // An iPhone opens nothing else while the sheet is there.
  const leave = () => {
    if (isConfirmed.current) onConfirm(quantity)
    isConfirmed.current = false
  }
  useImperativeHandle(ref, () => ({ openModal: () => sheet.current?.open(), closeModal: close }))

  const error =
    quantity > currentStock
      ? currentStock > 0
        ? t('screen:checkout:OrderRestrictedByCurrentStock', { currentStock })
        : t('screen:listing:SoldOut')
      : undefined
  const title = t('screen:checkout:QuantityLabel')

  return (
    <BottomSheet
      ref={sheet}
      aria-label={title}
      top={100}
      isFitted={!isAndroid}
      onClose={leave}
      bar={<SheetBar title={title} onClose={close} />}
    >
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
        <View style={styles.note}>
          <AppText size={11}>
            {t('screen:checkout:QuantityAvailable', { currentStock: '' })}
            <AppText size={13}>{currentStock}</AppText>
          </AppText>
        </View>
        <View style={styles.stepper}>
          <NumberStepperField
            name="quantity"
            label={t('screen:listing:Quantity')}
            minValue={1}
            value={quantity}
            onChangeValue={(_, value) => setQuantity(value)}
          />
          <AppText role="alert" aria-live="polite" center size={12} color={COLORS.ERROR} style={styles.error}>
            {error}
          </AppText>
        </View>
      </ScrollView>
      <View style={[styles.footer, room]}>
        <BindingButton
          title={t('screen:checkout:Checkout')}
          icon={<Icon family="Feather" name="arrow-right" size={20} color={error ? COLORS.MUTED : COLORS.WHITE} />}
          iconRight
          disabled={error !== undefined}
          onPress={() => {
            isConfirmed.current = true
            close()
          }}
        />
      </View>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  body: { flexGrow: 1, padding: BASE, gap: BASE },
  note: {
    padding: BASE,
    borderLeftWidth: 4,
    borderLeftColor: COLORS.PRIMARY,
    backgroundColor: COLORS.SECONDARY_EXTRA_LIGHT,
  },
  stepper: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  // Two lines, so that the buttons stay in place under the finger.
  error: { minHeight: 2 * lineHeightOf(12) },
  footer: { paddingHorizontal: BASE, paddingTop: BASE / 2 },
})
