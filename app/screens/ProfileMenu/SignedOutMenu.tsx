export const SignedOutMenu = () => null
