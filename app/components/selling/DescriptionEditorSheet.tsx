import { useEffect, useEffectEvent } from 'react'
import { Keyboard, StyleSheet } from 'react-native'
import type { FormInputProps } from '../ui/form/FormInput.tsx'
import { TextField } from '../ui/form/TextField.tsx'
import { BottomSheet, type BottomSheetHandle } from '../ui/sheets/BottomSheet.tsx'
import { SheetBar } from '../ui/sheets/SheetBar.tsx'
import { BASE } from '../ui/theme.ts'

interface Props extends Pick<FormInputProps, 'name' | 'value' | 'onChangeText'> {
  sheet: React.RefObject<BottomSheetHandle | null>
  title: string
  placeholder: string
}

/** Room for a long text. The form has each letter at once, so that no way out of the sheet loses any. */
export const DescriptionEditorSheet = ({ sheet, title, ...text }: Props) => {
  const close = () => sheet.current?.close()
  return (
    <BottomSheet ref={sheet} aria-label={title} top={200} bar={<SheetBar title={title} onClose={close} />}>
      <Editor {...text} label={title} onKeyboardGone={close} />
    </BottomSheet>
  )
}

interface EditorProps extends Omit<Props, 'sheet' | 'title'> {
  label: string
  onKeyboardGone: () => void
}

const Editor = ({ name, value, label, placeholder, onChangeText, onKeyboardGone }: EditorProps) => {
  const end = useEffectEvent(onKeyboardGone)
  useEffect(() => {
    // The page beneath may have had one, which goes as the sheet opens.
    let isOwn = false
    const shown = Keyboard.addListener('keyboardDidShow', () => {
      isOwn = true
    })
    const hidden = Keyboard.addListener('keyboardDidHide', () => isOwn && end())
    return () => {
      shown.remove()
      hidden.remove()
    }
  }, [])
  return (
    <TextField
      autoFocus
      multiline
      maxLength={5000}
      aria-label={label}
      placeholder={placeholder}
      value={value}
      onChangeText={text => onChangeText(name, text)}
      // All of the sheet is the field: there is no edge to show. Inline, since the page has a rule for all outlines.
      style={[styles.text, { outlineWidth: 0 }]}
    />
  )
}

const styles = StyleSheet.create({
  text: { flex: 1, maxHeight: '100%', marginVertical: 0, paddingHorizontal: BASE },
})
