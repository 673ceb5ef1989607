import { EmptyState } from '../../components/EmptyState.tsx'
import type { IconSource } from '../../components/iconFamilies.ts'
import { t, type TextKey } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

const goSignIn = () => navigate('SignInModal')

/** Each tells what signing in is good for, and leads there. */
const promptOf = (title: TextKey, text?: TextKey, icon?: IconSource) => () => (
  <EmptyState
    icon={icon}
    title={t(title)}
    text={text && t(text)}
    button={{ title: t('screen:signIn:CTA'), onPress: goSignIn }}
  />
)

export const CheckoutConnectionScreen = promptOf(
  'screen:booking:ConnectionScreenTitle',
  'screen:checkout:CheckoutConnectionDescription',
)
export const AskingInformationConnectionScreen = promptOf(
  'screen:booking:ConnectionScreenTitle',
  'screen:checkout:AskingInformationConnectionDescription',
  { family: 'Feather', name: 'message-circle' },
)
export const MembershipConnectionScreen = promptOf(
  'screen:membership:ConnectionScreenTitle',
  'screen:membership:ConnectionScreenDescription',
  { family: 'Feather', name: 'award' },
)
export const MessagesConnectionScreen = promptOf(
  'screen:messages:myMessages',
  'screen:messages:myMessagesConnectionDescription',
  { family: 'Feather', name: 'mail' },
)
export const ProfileConnectionScreen = promptOf(
  'screen:user:ProfileLabel',
  'screen:user:ProfileConnectionDescription',
  { family: 'Feather', name: 'user' },
)
export const SignInFirst = promptOf('screen:booking:ConnectionScreenTitle')
