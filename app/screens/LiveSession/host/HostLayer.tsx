import { View } from 'react-native'
import { LiveChatList } from '../chat/LiveChatList.tsx'
import { layerStyles, RoomLayer } from '../RoomLayer.tsx'
import { HostCurrentAuction } from './HostCurrentAuction.tsx'
import { HostCurrentSale } from './HostCurrentSale.tsx'
import { HostSideBar } from './HostSideBar.tsx'
import { useHostTools } from './HostToolsProvider.tsx'
import { HostTopBar } from './HostTopBar.tsx'
import { PhotoMode } from './PhotoMode.tsx'

/** All that hosts see over their own picture, which a photo needs for itself. */
export const HostLayer = () => {
  const { isInScreenShotMode } = useHostTools()
  if (isInScreenShotMode) return <PhotoMode />
  return (
    <RoomLayer>
      <HostTopBar />
      <View style={layerStyles.free} />
      <View style={layerStyles.row}>
        <View style={layerStyles.chat}>
          <LiveChatList />
        </View>
        <HostSideBar />
      </View>
      <HostCurrentSale />
      <HostCurrentAuction />
    </RoomLayer>
  )
}
