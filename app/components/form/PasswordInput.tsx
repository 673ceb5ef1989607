import { FormInput, type FormInputProps } from './FormInput.tsx'

/** A password, hidden until its eye is pressed. */
export const PasswordInput = (props: FormInputProps) => (
  <FormInput secureTextEntry autoCapitalize="none" autoCorrect={false} textContentType="password" {...props} />
)
