export const SignInModalScreenContainer = () => null

/** Fills a tab that shows nothing to visitors. */
export const SignInFirst = () => null
