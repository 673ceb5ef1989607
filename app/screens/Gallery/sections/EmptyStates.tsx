import { EmptyState } from '../../../components/EmptyState.tsx'
import { Shown } from '../Shown.tsx'

const nothing = () => {}

export const EmptyStates = () => (
  <>
    <Shown as="empty">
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
  </>
)
