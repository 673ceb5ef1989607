import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { PixelRatio, ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native'
import { useSteady } from '../../components/ui/hooks/useSteady.ts'
import { PhotoViewer } from '../../components/ui/photos/PhotoViewer.tsx'
import { Picture } from '../../components/ui/Picture.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { photoFor } from '../../domain/photoSize.ts'
import { t } from '../../i18n/t.ts'
import { settings } from '../../settings.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectImages, selectIsStored, selectTitle } from '../../store/listings/listingSelectors.ts'
import { useHeaderSize } from './useHeaderSize.ts'

const { COLORS } = materialTheme

/** The photos of a plant, one beside the other; a tap opens them over the whole screen. */
export const ListingPhotoCarousel = ({ listingId }: { listingId: string }) => {
  const photos = useSelector(selectImages(listingId))
  const title = useSelector(selectTitle(listingId))
  const isKnown = useSelector(selectIsStored(listingId))
  const isExcerpt = useSelector(({ entities }) => entities.listings[listingId]?.isGalleryPartial)
  const { width, photoHeight } = useHeaderSize()
  const strip = useRef<ScrollViewInstance>(null)
  const [page, setPage] = useState(0)
  const [furthest, setFurthest] = useState(0)
  const [isOpen, setIsOpen] = useState(false)

  // A phone that was turned shows the same photo as before.
  const lastPage = useRef(page)
  useLayoutEffect(() => strip.current?.scrollTo({ x: lastPage.current * width, animated: false }), [width])
  const show = useSteady((place: number) => strip.current?.scrollTo({ x: place * width, animated: false }))
  // Browsers give the focus back to the photo that was tapped, and scroll there.
  const [left, setLeft] = useState({ page })
  useEffect(() => show(left.page), [left, show])
  const turnTo = (next: number) => {
    lastPage.current = next
    setPage(next)
    setFurthest(far => Math.max(far, next))
  }

  if (!isKnown) return <Skeleton height={photoHeight} radius={0} />
  if (!photos.length) {
    return (
      <View style={[styles.none, { height: photoHeight }]}>
        <Picture source={settings.defaultPhotoUrl} style={styles.sign} />
      </View>
    )
  }

  const box = {
    width: PixelRatio.getPixelSizeForLayoutSize(width),
    height: PixelRatio.getPixelSizeForLayoutSize(photoHeight),
  }
  return (
    <>
      <ScrollView
        ref={strip}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => turnTo(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {photos.map((photo, place) => {
          const alt = t('screen:listing:PlantPhotoOf', { title, place: place + 1, total: photos.length })
          return (
            <Tap
              key={place}
              aria-label={alt}
              pressedStyle={styles.pressed}
              style={[styles.photo, { width, height: photoHeight }]}
              onPress={() => setIsOpen(true)}
            >
              {/* The next one is there before somebody turns to it. */}
              {place <= furthest + 1 && (
                <Picture
                  // What a card has shown stays until the sharper one is there.
                  source={photoFor(photo, box)}
                  alt={alt}
                  contentFit="cover"
                  loading="eager"
                  priority={place === page ? 'high' : 'low'}
                  style={styles.image}
                />
              )}
            </Tap>
          )
        })}
      </ScrollView>
      <View style={styles.dots}>
        {!isExcerpt &&
          photos.map((_, place) => <View key={place} style={place === page ? styles.current : styles.dot} />)}
      </View>
      <PhotoViewer
        photos={isOpen ? photos.map(photo => photoFor(photo, { width: Infinity, height: Infinity }) ?? '') : undefined}
        startAt={page}
        close={() => setIsOpen(false)}
        onTurn={show}
        onGone={() => setLeft({ page })}
      />
    </>
  )
}

const styles = StyleSheet.create({
  none: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLORS.WHITE },
  sign: { width: 200, height: 200 },
  photo: { backgroundColor: COLORS.GREY },
  pressed: {},
  image: { width: '100%', height: '100%' },
  dots: { height: 2 * BASE, gap: BASE / 2, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: COLORS.PRIMARY },
  current: { width: 12, height: 12, borderRadius: 6, backgroundColor: COLORS.PRIMARY },
})
