import { onDemand } from '../../components/ui/page/onDemand.tsx'

/** In place of what only makes sense for somebody: signed in, they see it right there. */
export const SignInFirst = onDemand(
  async () => (await import('../../screens/SignIn/SignInModalScreenContainer.tsx')).SignInFirst,
)
