/*
 * Fills the room with the show's picture and picks by role who gets what: the host the call
 * itself, a viewer the call or the screen for an absent host.
 */
import { StyleSheet, View } from 'react-native'
import { useOpenShow } from '../../../components/live/channel/useRoom.ts'
import { HostVideo } from './HostVideo.tsx'
import { ViewerVideo } from './ViewerVideo.tsx'

/** The picture of the show, behind all else. */
export const RoomVideo = () => {
  const { isHost } = useOpenShow()
  return <View style={styles.video}>{isHost ? <HostVideo /> : <ViewerVideo />}</View>
}

const styles = StyleSheet.create({ video: { position: 'absolute', inset: 0 } })
