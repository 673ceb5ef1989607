import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { FieldFrame } from '../ui/form/FieldFrame.tsx'
import { memoField } from '../ui/form/memoField.ts'
import type { BottomSheetHandle } from '../ui/sheets/BottomSheet.tsx'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE } from '../ui/theme.ts'
import { DescriptionEditorSheet } from './DescriptionEditorSheet.tsx'

interface Props extends Omit<React.ComponentProps<typeof DescriptionEditorSheet>, 'sheet'> {
  /** Always the same, else each key in the form draws the field. */
  label: React.ReactNode
  small?: boolean
}

const excerptOf = (text: string) => (text.length > 100 ? `${text.slice(0, 80)}...` : text)

/** The beginning of a description; a tap opens all of it. */
export const DescriptionField = memoField(({ label, small = false, ...field }: Props) => {
  const sheet = useRef<BottomSheetHandle>(null)
  const { value, placeholder } = field
  return (
    <>
      <FieldFrame>
        <Tap style={styles.field} onPress={() => sheet.current?.open()}>
          {label}
          <AppText muted={!value} size={small ? 12 : 15}>
            {value ? excerptOf(value) : placeholder}
          </AppText>
        </Tap>
      </FieldFrame>
      <DescriptionEditorSheet sheet={sheet} {...field} />
    </>
  )
})

const styles = StyleSheet.create({ field: { minHeight: 50, gap: BASE / 2, paddingBottom: BASE / 2 } })
