import { useRef } from 'react'
import { StyleSheet, type TextInput } from 'react-native'
import { Button } from '../../../components/ui/Button.tsx'
import { FormInput } from '../../../components/ui/form/FormInput.tsx'
import { useBottomRoom } from '../../../components/ui/hooks/useBottomRoom.ts'
import { BASE } from '../../../components/ui/theme.ts'
import { useFirstFocus } from '../../../device/input/firstFocus'
import { KeyboardScroll } from '../../../device/input/KeyboardScroll'
import { t } from '../../../i18n/t.ts'

interface Props {
  title: string
  note: string
  type: (text: string) => void
  close: () => void
}

export const NoteForm = ({ title, note, type, close }: Props) => {
  const field = useRef<React.ComponentRef<typeof TextInput>>(null)
  const firstFocus = useFirstFocus(field)
  return (
    <KeyboardScroll keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.content, useBottomRoom()]}>
      <FormInput
        {...firstFocus}
        ref={field}
        name="note"
        textContentType="textarea"
        label={title}
        placeholder={t('screen:live:EnterNote')}
        value={note}
        onChangeText={(_, text) => type(text)}
      />
      <Button title={t('screen:form:Save')} onPress={close} />
    </KeyboardScroll>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: BASE, gap: BASE / 2 },
})
