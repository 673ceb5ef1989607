import { EmptyState } from '../../../components/ui/page/EmptyState.tsx'
import { EmptyStateScreen } from '../../../components/ui/page/EmptyStateScreen.tsx'
import { LeafLetter } from '../../../components/ui/pictures/LeafLetter.tsx'
import { LeafyPerson } from '../../../components/ui/pictures/LeafyPerson.tsx'
import { PottedPlant } from '../../../components/ui/pictures/PottedPlant.tsx'
import { GoSignInButton } from '../../../components/users/GoSignInButton.tsx'
import { Shown } from '../Shown.tsx'

const nothing = () => {}

export const EmptyStates = () => (
  <>
    <Shown as="EmptyState, within a page: empty">
      <EmptyState
        title="No plants yet"
        text="What you list for sale grows here."
        button={{ title: 'List a plant', onPress: nothing }}
      />
    </Shown>
    <Shown as="error">
      <EmptyState
        icon={{ family: 'Feather', name: 'alert-circle' }}
        title="That did not work"
        text="An error has occured, please try again later."
        button={{ title: 'Try again', onPress: nothing }}
      />
    </Shown>
    <Shown as="offline">
      <EmptyState icon={{ family: 'Feather', name: 'wifi-off' }} title="You are offline" />
    </Shown>
    <Shown as="EmptyStateScreen, in place of a page: with title and button">
      <EmptyStateScreen
        title="My Profile"
        description="Sign in to see your profile, your orders and your listings."
        image={LeafyPerson}
        button={<GoSignInButton />}
      />
    </Shown>
    <Shown as="without a title, without a button">
      <EmptyStateScreen description="You have no listings yet." image={PottedPlant} />
      <EmptyStateScreen description="You have no messages yet." image={LeafLetter} />
    </Shown>
  </>
)
