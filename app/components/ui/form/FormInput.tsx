import type { TextInputProps } from 'react-native'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { memoField } from './memoField.ts'
import { TextField, type TextFieldProps } from './TextField.tsx'

export interface FormInputProps
  extends FieldProps, Omit<TextFieldProps, 'onBlur' | 'onChangeText' | 'placeholder' | 'textContentType'> {
  label: string
  onChangeText: (name: string, text: string) => void
  /** What the text is, for the phone's suggestions; "textarea" takes many lines. */
  textContentType?: TextInputProps['textContentType'] | 'textarea'
}

/** A labelled text field. Whatever else it is given goes to the text input. */
export const FormInput = memoField((props: FormInputProps) => {
  const { name, label, error, small, textContentType, onChangeText, onBlur, ...input } = props
  const content = textContentType === 'textarea' ? { multiline: true, maxLength: 5000 } : { textContentType }
  return (
    <FieldFrame label={label} error={error} small={small}>
      <TextField
        small={small}
        {...content}
        {...input}
        onChangeText={text => onChangeText(name, text)}
        onBlur={() => onBlur?.(name)}
      />
    </FieldFrame>
  )
})
