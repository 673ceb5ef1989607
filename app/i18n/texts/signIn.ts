export const signIn = {
  Title: 'My Profile',
  ToLike: 'Sign in to save this plant in your favorites.',
  ToFollow: 'Sign in to follow this seller.',
  SignInFacebook: 'Continue with Facebook',
  FacebookDenied: 'Facebook cannot sign you in',
  FacebookDeniedDescription:
    'On an iPhone, that works only for people who allow tracking. Use Apple or your email instead, or allow it in the settings.',
  UseApple: 'Continue with Apple',
  UseEmail: 'Use my email',
  onboardLogin: 'Sign In',
  CTA: 'Sign In',
  PasswordForgotten: 'Reset password',
  SignUp: 'Sign Up',
  NoAccountLabel: "Don't have an account?",
  Error: 'The email and password you entered did not match our records. Please double-check and try again.',
  UsernameNotSaved: 'Your account is ready',
  UsernameNotSavedDescription: 'Only your username could not be saved. Please choose it once more.',
} as const
