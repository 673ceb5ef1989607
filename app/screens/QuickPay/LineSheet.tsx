import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { AppText } from '../../components/AppText.tsx'
import { BottomSheet, type BottomSheetHandle } from '../../components/BottomSheet.tsx'
import { Icon } from '../../components/Icon.tsx'
import { Tap } from '../../components/Tap.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import type { InvoiceLine } from '../../domain/invoiceLines.ts'
import { t } from '../../i18n/t.ts'
import { dropInvoiceLines, lineTyped } from '../../store/invoiceLines.ts'
import { LineForm } from './LineForm.tsx'

export interface LineSheetHandle {
  /** On a line, or for a new one. */
  readonly open: (line?: InvoiceLine) => void
}
interface Props {
  ref: React.Ref<LineSheetHandle>
  buyers: readonly string[]
}

/** Writes one line of an invoice after the other. */
export const LineSheet = ({ ref, buyers }: Props) => {
  const dispatch = useDispatch()
  const sheet = useRef<BottomSheetHandle>(null)
  const [{ line, turn }, setEntry] = useState<{ line?: InvoiceLine; turn: number }>({ turn: 0 })
  const begin = (line?: InvoiceLine) => setEntry(({ turn }) => ({ line, turn: turn + 1 }))
  const close = () => sheet.current?.close()
  useImperativeHandle(ref, () => ({
    open: line => {
      begin(line)
      sheet.current?.open()
    },
  }))

  const title = t('screen:myListings:QuickPayAddPlantLabelPart1')
  return (
    <BottomSheet
      ref={sheet}
      aria-label={title}
      top={60}
      isFitted
      bar={
        <View style={styles.bar}>
          <Tap
            aria-label={t(line ? 'screen:form:Back' : 'screen:form:Close')}
            style={styles.button}
            onPress={() => {
              dispatch(lineTyped())
              if (line) begin()
              else close()
            }}
          >
            {line ? (
              <Icon family="Feather" name="chevron-left" size={28} />
            ) : (
              <Icon family="AntDesign" name="close" size={22} />
            )}
          </Tap>
          <AppText role="heading" center bold size={16} style={styles.title}>
            {title}
          </AppText>
          <View style={styles.button}>
            {line && (
              <Tap
                aria-label={t('screen:listing:Delete')}
                style={styles.button}
                onPress={() => {
                  dispatch(dropInvoiceLines([line.id]))
                  close()
                }}
              >
                <Icon family="Feather" name="trash-2" size={22} color={materialTheme.COLORS.ERROR} />
              </Tap>
            )}
          </View>
        </View>
      }
    >
      <LineForm key={turn} line={line} buyers={buyers} close={close} goOn={() => begin()} />
    </BottomSheet>
  )
}

const size = 52
const styles = StyleSheet.create({
  bar: { minHeight: size, flexDirection: 'row', alignItems: 'center' },
  button: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, paddingVertical: BASE / 2 },
})
