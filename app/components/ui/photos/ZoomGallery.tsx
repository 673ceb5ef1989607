import { createContext, memo, use, useCallback, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { fitContainer, Gallery, type GalleryRefType } from 'react-native-zoom-toolkit'
import { scheduleOnRN } from 'react-native-worklets'
import { useArrowKeys } from '../../../device/input/arrowKeys'
import { t } from '../../../i18n/t.ts'
import { useSteady } from '../hooks/useSteady.ts'
import { Picture } from '../Picture.tsx'
import { TurnBar } from './TurnBar.tsx'

interface Props {
  photos: readonly string[]
  startAt: number
  close: () => void
  onTurn?: (place: number) => void
}

/** Which photo is looked at: screen readers find no other. */
const Place = createContext(0)

/** Photos to zoom and to leaf through: by a swipe, the arrow keys or two buttons. */
export const ZoomGallery = ({ photos, startAt, close, onTurn }: Props) => {
  const gallery = useRef<GalleryRefType>(null)
  const [place, setPlace] = useState(startAt)
  const total = photos.length
  const turned = useSteady((next: number) => {
    setPlace(next)
    onTurn?.(next)
  })
  const turn = (by: 1 | -1) => {
    // After the last one comes the first.
    const next = (place + by + total) % total
    gallery.current?.setIndex(next)
    turned(next)
  }
  useArrowKeys(turn)
  return (
    // A phone's modal lies outside of the one around the app.
    <GestureHandlerRootView style={styles.gallery}>
      <Place value={place}>
        <Zoomable ref={gallery} photos={photos} startAt={startAt} close={close} onTurn={turned} />
      </Place>
      {total > 1 && <TurnBar place={place} total={total} turn={turn} />}
    </GestureHandlerRootView>
  )
}

interface ZoomableProps extends Required<Props> {
  ref: React.RefObject<GalleryRefType | null>
}

/** A double tap or two fingers zoom, a swipe sideways turns to the next photo, one downwards closes. */
const AnyZoomable = ({ ref, photos, startAt, close, onTurn }: ZoomableProps) => {
  const total = photos.length
  const draw = useCallback((url: string, place: number) => <Photo url={url} place={place} total={total} />, [total])
  return (
    <Gallery
      ref={ref}
      data={[...photos]}
      initialIndex={startAt}
      renderItem={draw}
      maxScale={3}
      onIndexChange={onTurn}
      onSwipe={direction => {
        // Zoomed in, it only moves the photo.
        if (direction === 'down' && ref.current?.getState().scale === 1) close()
      }}
      // Of a slow one only phones tell.
      onVerticalPull={({ translateY, released }) => {
        'worklet'
        if (released && translateY > 100) scheduleOnRN(close)
      }}
    />
  )
}

/** Drawn again, as when the plant is read anew, it would zoom out: only other photos do that. */
const Zoomable = memo(AnyZoomable, (before, now) => String(before.photos) === String(now.photos))

/** As large as the window allows: what is zoomed ends at the photo's own edges. */
const Photo = ({ url, place, total }: { url: string; place: number; total: number }) => {
  const screen = useWindowDimensions()
  const [shape, setShape] = useState(screen.width / screen.height)
  return (
    <Picture
      source={url}
      alt={use(Place) === place ? t('screen:listing:PhotoOf', { place: place + 1, total }) : undefined}
      loading="eager"
      contentFit="contain"
      style={fitContainer(shape, screen)}
      onLoad={({ source: { width, height } }) => setShape(width / height)}
    />
  )
}

const styles = StyleSheet.create({ gallery: { flex: 1 } })
