import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import { DescriptionEditorSheet } from '../../components/selling/DescriptionEditorSheet.tsx'
import { FieldFrame } from '../../components/ui/form/FieldFrame.tsx'
import { memoField } from '../../components/ui/form/memoField.ts'
import type { BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

type Props = Omit<React.ComponentProps<typeof DescriptionEditorSheet>, 'sheet'>

const excerptOf = (text: string) => (text.length > 100 ? `${text.slice(0, 80)}...` : text)

/** The beginning of a description; a tap opens all of it. */
export const DescriptionField = memoField((field: Props) => {
  const sheet = useRef<BottomSheetHandle>(null)
  const { value } = field
  return (
    <>
      <FieldFrame>
        <Tap style={styles.field} onPress={() => sheet.current?.open()}>
          <RichText bold size={16} textKey="screen:listing:EditListingDetailsDescriptionLabel" tags={{ muted }} />
          <AppText muted={!value} size={15}>
            {value ? excerptOf(value) : t('screen:listing:EditListingDetailsDescriptionPlaceholder')}
          </AppText>
        </Tap>
      </FieldFrame>
      <DescriptionEditorSheet sheet={sheet} {...field} />
    </>
  )
})

const muted = (text: string) => <AppText muted>{text}</AppText>

const styles = StyleSheet.create({ field: { minHeight: 50, gap: BASE / 2, paddingBottom: BASE / 2 } })
