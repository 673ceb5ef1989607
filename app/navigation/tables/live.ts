import { onDemand } from '../../components/ui/page/onDemand.tsx'
import { SignInFirst } from './signInFirst.ts'

/** In the Live tab, and over whatever else a host has planned their show from. */
export const ownShows = {
  screen: onDemand(async () => (await import('../../screens/MyLives/MyLivesScreen.tsx')).MyLivesScreen),
  signedOut: SignInFirst,
}
