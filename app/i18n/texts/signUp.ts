export const signUp = {
  SignupFormemailInvalid: 'A valid email address is required',
  SignupFormemailLabel: 'Your email address',
  SignupFormemailPlaceholder: 'Enter email address',
  SignupFormemailRequired: 'You need to add an email.',
  SignupFormpasswordLabel: 'Password',
  SignupFormpasswordPlaceholder: 'Enter your password',
  SignupFormpasswordRequired: 'You need to add a password.',
  SignupFormpasswordTooLong: 'The password must not contain more than {{maxLength}} characters.',
  SignupFormpasswordTooShort: 'The password must contain at least {{minLength}} characters.',
  SignupFormphoneInvalid: 'The cell phone number does not follow the standard format',
  SignupFormphonePlaceholder: 'Enter your phone number',
  acceptGCULabel: 'By signing up, you accept our ',
} as const
