import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BASE } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { LiveChatList } from '../chat/LiveChatList.tsx'
import { layerStyles, RoomLayer } from '../RoomLayer.tsx'
import { ViewerActionBar } from './ViewerActionBar.tsx'
import { ViewerAuctionPanel } from './ViewerAuctionPanel.tsx'
import { ViewerSalePanel } from './ViewerSalePanel.tsx'
import { ViewerTopBar } from './ViewerTopBar.tsx'

/** All that viewers see over the picture; they can hide it. */
export const ViewerLayer = () => {
  const [isHidden, setIsHidden] = useState(false)
  const hidden = isHidden && styles.hidden
  const reach = { inert: isHidden }
  return (
    <RoomLayer>
      {!isHidden && <ViewerTopBar />}
      <View style={layerStyles.free} />
      <View style={layerStyles.row}>
        <View {...reach} style={[layerStyles.chat, hidden]}>
          <LiveChatList />
        </View>
        <ViewerActionBar isHidden={isHidden} hideUI={() => setIsHidden(!isHidden)} />
      </View>
      <View {...reach} role="region" aria-label={t('screen:live:OnScreen')} style={[styles.sale, hidden]}>
        <ViewerSalePanel />
        <ViewerAuctionPanel />
      </View>
    </RoomLayer>
  )
}

const styles = StyleSheet.create({
  hidden: { opacity: 0, pointerEvents: 'none' },
  sale: { paddingTop: BASE / 2 },
})
