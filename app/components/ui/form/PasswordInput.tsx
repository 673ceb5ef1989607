import { FormInput, type FormInputProps } from './FormInput.tsx'
import { memoField } from './memoField.ts'

/** A password, hidden until its eye is pressed. */
export const PasswordInput = memoField((props: FormInputProps) => (
  <FormInput secureTextEntry autoCapitalize="none" autoCorrect={false} textContentType="password" {...props} />
))
