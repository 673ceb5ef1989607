import { StyleSheet, View } from 'react-native'
import { Reach } from '../../../components/ui/sheets/SheetStage.tsx'
import { LiveChatList } from '../chat/LiveChatList.tsx'
import { layerStyles, RoomLayer } from '../RoomLayer.tsx'
import { HostCurrentAuction } from './HostCurrentAuction.tsx'
import { HostCurrentSale } from './HostCurrentSale.tsx'
import { HostSideBar } from './HostSideBar.tsx'
import { useHostTools } from './HostToolsProvider.tsx'
import { HostTopBar } from './HostTopBar.tsx'
import { PhotoMode } from './PhotoMode.tsx'
import { SwipeUp } from './SwipeUp.tsx'

/** All that hosts see over their own picture. It waits unseen while they need that for a photo. */
export const HostLayer = () => {
  const { isInScreenShotMode } = useHostTools()
  return (
    <>
      <Reach isCovered={isInScreenShotMode} style={[styles.layer, isInScreenShotMode && styles.unseen]}>
        <RoomLayer>
          <HostTopBar />
          <View style={layerStyles.free} />
          <View style={layerStyles.row}>
            <View style={layerStyles.chat}>
              <LiveChatList />
            </View>
            <HostSideBar />
          </View>
          <SwipeUp>
            <HostCurrentSale />
            <HostCurrentAuction />
          </SwipeUp>
        </RoomLayer>
      </Reach>
      {isInScreenShotMode && <PhotoMode />}
    </>
  )
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'box-none' },
  unseen: { opacity: 0, pointerEvents: 'none' },
})
