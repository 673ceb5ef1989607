import { useState } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Icon } from '../ui/Icon.tsx'
import { PhotoViewer } from '../ui/photos/PhotoViewer.tsx'
import { Picture } from '../ui/Picture.tsx'
import { Tap } from '../ui/Tap.tsx'

interface Props {
  address: string
  label?: string
  style: ViewStyle
}

/** A small picture that opens in full. */
export const ReviewPhoto = ({ address, label = t('screen:reviews:Photo'), style }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const [lost, setLost] = useState<string>()
  const isLost = address === lost
  return (
    <>
      <Tap aria-label={label} disabled={isLost} style={[style, styles.photo]} onPress={() => setIsOpen(true)}>
        {isLost && <Icon family="Feather" name="camera-off" size={24} />}
        <Picture
          source={address}
          contentFit="cover"
          style={StyleSheet.absoluteFill}
          onError={() => setLost(address)}
          onLoad={() => setLost(undefined)}
        />
      </Tap>
      <PhotoViewer photos={isOpen ? [address] : undefined} close={() => setIsOpen(false)} />
    </>
  )
}

const styles = StyleSheet.create({ photo: { alignItems: 'center', justifyContent: 'center' } })
