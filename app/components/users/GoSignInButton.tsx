import { type TextKey, t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { Button } from '../ui/Button.tsx'

/** For screens that need somebody signed in. */
export const GoSignInButton = ({ label = 'screen:signIn:onboardLogin' }: { label?: TextKey }) => (
  <Button width={300} title={t(label)} onPress={() => navigate('SignInModal')} />
)
