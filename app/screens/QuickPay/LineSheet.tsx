import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet } from 'react-native'
import { useDispatch } from 'react-redux'
import { Icon } from '../../components/ui/Icon.tsx'
import { BottomSheet, type BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { SheetBar } from '../../components/ui/sheets/SheetBar.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import type { InvoiceLine } from '../../domain/selling/invoiceLines.ts'
import { t } from '../../i18n/t.ts'
import { dropInvoiceLines, lineTyped } from '../../store/selling/invoiceLines.ts'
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
        <SheetBar
          bold
          title={title}
          isBack={line !== undefined}
          onClose={() => {
            dispatch(lineTyped())
            if (line) begin()
            else close()
          }}
          aside={
            line && (
              <Tap
                aria-label={t('screen:listing:Delete')}
                style={styles.remove}
                onPress={() => {
                  dispatch(dropInvoiceLines([line]))
                  close()
                }}
              >
                <Icon family="Feather" name="trash-2" size={22} color={materialTheme.COLORS.ERROR} />
              </Tap>
            )
          }
        />
      }
    >
      <LineForm key={turn} line={line} buyers={buyers} close={close} goOn={() => begin()} />
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  remove: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
})
