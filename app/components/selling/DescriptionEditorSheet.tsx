import { t } from '../../i18n/t.ts'
import { BottomSheet, type BottomSheetHandle } from '../BottomSheet.tsx'
import { FormInput, type FormInputProps } from '../form/FormInput.tsx'
import { SheetBar } from '../SheetBar.tsx'

interface Props extends Pick<FormInputProps, 'name' | 'value' | 'error' | 'onChangeText'> {
  sheet: React.RefObject<BottomSheetHandle | null>
}

/** Room for a long text. The form has each letter at once, so that no way out of the sheet loses any. */
export const DescriptionEditorSheet = ({ sheet, ...field }: Props) => {
  const title = t('screen:listing:EditListingDetailsDescriptionModalTitle')
  return (
    <BottomSheet
      ref={sheet}
      aria-label={title}
      top={200}
      bar={<SheetBar title={title} onClose={() => sheet.current?.close()} />}
    >
      <FormInput
        {...field}
        label=""
        aria-label={title}
        autoFocus
        textContentType="textarea"
        placeholder={t('screen:listing:EditListingDetailsDescriptionPlaceholder')}
      />
    </BottomSheet>
  )
}
