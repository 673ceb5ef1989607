import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Icon } from '../ui/Icon.tsx'
import { PhotoViewer } from '../ui/photos/PhotoViewer.tsx'
import { Tap } from '../ui/Tap.tsx'

interface Props {
  address: string
  label?: string
  style: ViewStyle
}

/** A small picture that opens in full. */
export const ReviewPhoto = ({ address, label = t('screen:reviews:Photo'), style }: Props) => {
  const [isOpen, setIsOpen] = useState(false)
  const [isLost, setIsLost] = useState(false)
  return (
    <>
      <Tap aria-label={label} disabled={isLost} style={[style, styles.photo]} onPress={() => setIsOpen(true)}>
        {isLost ? (
          <Icon family="Feather" name="camera-off" size={24} />
        ) : (
          <Image source={address} contentFit="cover" style={StyleSheet.absoluteFill} onError={() => setIsLost(true)} />
        )}
      </Tap>
      <PhotoViewer photos={isOpen ? [address] : undefined} close={() => setIsOpen(false)} />
    </>
  )
}

const styles = StyleSheet.create({ photo: { alignItems: 'center', justifyContent: 'center' } })
