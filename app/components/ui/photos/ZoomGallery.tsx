import { memo, useCallback, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { fitContainer, Gallery, type GalleryRefType } from 'react-native-zoom-toolkit'
import { scheduleOnRN } from 'react-native-worklets'
import { t } from '../../../i18n/t.ts'
import { Picture } from '../Picture.tsx'

interface Props {
  photos: readonly string[]
  startAt: number
  close: () => void
}

/** A double tap or two fingers zoom, a swipe sideways turns to the next photo, one downwards closes. */
const Zoomable = ({ photos, startAt, close }: Props) => {
  const gallery = useRef<GalleryRefType>(null)
  const total = photos.length
  const draw = useCallback(
    (url: string, index: number) => <Photo url={url} alt={t('screen:listing:PhotoOf', { place: index + 1, total })} />,
    [total],
  )
  return (
    // A phone's modal lies outside of the one around the app.
    <GestureHandlerRootView style={styles.gallery}>
      <Gallery
        ref={gallery}
        data={[...photos]}
        initialIndex={startAt}
        renderItem={draw}
        maxScale={3}
        onSwipe={direction => {
          // Zoomed in, it only moves the photo.
          if (direction === 'down' && gallery.current?.getState().scale === 1) close()
        }}
        // Of a slow one only phones tell.
        onVerticalPull={({ translateY, released }) => {
          'worklet'
          if (released && translateY > 100) scheduleOnRN(close)
        }}
      />
    </GestureHandlerRootView>
  )
}

/** Drawn again, as when the plant is read anew, it would zoom out: only other photos do that. */
export const ZoomGallery = memo(Zoomable, (before, now) => String(before.photos) === String(now.photos))

/** As large as the window allows: what is zoomed ends at the photo's own edges. */
const Photo = ({ url, alt }: { url: string; alt: string }) => {
  const screen = useWindowDimensions()
  const [shape, setShape] = useState(screen.width / screen.height)
  return (
    <Picture
      source={url}
      alt={alt}
      loading="eager"
      contentFit="contain"
      style={fitContainer(shape, screen)}
      onLoad={({ source: { width, height } }) => setShape(width / height)}
    />
  )
}

const styles = StyleSheet.create({ gallery: { flex: 1 } })
