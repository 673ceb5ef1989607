import { canGoBack, goBackNavigation, navigate } from '../../../navigation/service.ts'

/** The way out of a screen: a link may have opened it with nothing behind it. */
export const leave = () => (canGoBack() ? goBackNavigation() : navigate('Home'))
