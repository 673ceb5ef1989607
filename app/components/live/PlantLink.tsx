import { View, type ViewProps } from 'react-native'
import { navigate } from '../../navigation/service.ts'
import { Tap } from '../ui/Tap.tsx'
import { useOpenShow } from './channel/useRoom.ts'

interface Props extends Pick<ViewProps, 'aria-label' | 'style' | 'children'> {
  listingId: string
}

/** Opens the page of a plant over the room; but hosts would be off air there, for a thumb that has slipped. */
export const PlantLink = ({ listingId, ...rest }: Props) =>
  useOpenShow().isHost ? (
    <View {...rest} />
  ) : (
    <Tap {...rest} onPress={() => navigate('LiveListingModal', { listingId, isFromLiveSession: true })} />
  )
