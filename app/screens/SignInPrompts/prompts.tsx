import { ScrollView, StyleSheet } from 'react-native'
import type { SvgProps } from 'react-native-svg'
import { EmptyStateScreen } from '../../components/ui/page/EmptyStateScreen.tsx'
import { LeafLetter } from '../../components/ui/pictures/LeafLetter.tsx'
import { LeafyPerson } from '../../components/ui/pictures/LeafyPerson.tsx'
import { PottedPlant } from '../../components/ui/pictures/PottedPlant.tsx'
import { GoSignInButton } from '../../components/users/GoSignInButton.tsx'
import { t, type TextKey } from '../../i18n/t.ts'

/** Each tells what signing in is good for, and leads there. */
const promptOf = (title: TextKey, description: TextKey, image: React.ComponentType<SvgProps>) => () => (
  <ScrollView contentContainerStyle={styles.page}>
    <EmptyStateScreen title={t(title)} description={t(description)} image={image} button={<GoSignInButton />} />
  </ScrollView>
)

const styles = StyleSheet.create({ page: { flexGrow: 1 } })

export const CheckoutConnectionScreen = promptOf(
  'screen:booking:ConnectionScreenTitle',
  'screen:checkout:CheckoutConnectionDescription',
  PottedPlant,
)
export const AskingInformationConnectionScreen = promptOf(
  'screen:booking:ConnectionScreenTitle',
  'screen:checkout:AskingInformationConnectionDescription',
  LeafyPerson,
)
export const LiveConnectionScreen = promptOf(
  'screen:booking:ConnectionScreenTitle',
  'screen:live:WatchPrompt',
  PottedPlant,
)
export const MembershipConnectionScreen = promptOf(
  'screen:membership:ConnectionScreenTitle',
  'screen:membership:ConnectionScreenDescription',
  LeafyPerson,
)
export const MessagesConnectionScreen = promptOf(
  'screen:messages:myMessages',
  'screen:messages:myMessagesConnectionDescription',
  LeafLetter,
)
