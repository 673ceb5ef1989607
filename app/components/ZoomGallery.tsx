import { Image } from 'expo-image'
import { useCallback, useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { fitContainer, Gallery } from 'react-native-zoom-toolkit'

interface Props {
  photos: readonly string[]
  startAt: number
  close: () => void
}

/** A double tap or two fingers zoom, a swipe sideways turns to the next photo, one downwards closes. */
export const ZoomGallery = ({ photos, startAt, close }: Props) => {
  const draw = useCallback((url: string) => <Photo url={url} />, [])
  return (
    // A phone's modal lies outside of the one around the app.
    <GestureHandlerRootView style={styles.gallery}>
      <Gallery
        data={[...photos]}
        initialIndex={startAt}
        renderItem={draw}
        onSwipe={direction => {
          if (direction === 'down') close()
        }}
      />
    </GestureHandlerRootView>
  )
}

/** As large as the window allows: what is zoomed ends at the photo's own edges. */
const Photo = ({ url }: { url: string }) => {
  const screen = useWindowDimensions()
  const [shape, setShape] = useState(screen.width / screen.height)
  return (
    <Image
      source={url}
      loading="eager"
      contentFit="contain"
      style={fitContainer(shape, screen)}
      onLoad={({ source: { width, height } }) => setShape(width / height)}
    />
  )
}

const styles = StyleSheet.create({ gallery: { flex: 1 } })
