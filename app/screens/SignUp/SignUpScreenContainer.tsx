export const SignUpScreenContainer = () => null
