import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { Picture } from '../../components/ui/Picture.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { RootStackParams } from '../../navigation/routes.ts'
import { BareTalk } from './BareTalk.tsx'
import { Address } from './sections/Address.tsx'
import { Auctions } from './sections/Auctions.tsx'
import { Avatars } from './sections/Avatars.tsx'
import { Banners } from './sections/Banners.tsx'
import { BareLives } from './sections/BareLives.tsx'
import { Buttons } from './sections/Buttons.tsx'
import { Cards } from './sections/Cards.tsx'
import { Checkout } from './sections/Checkout.tsx'
import { Colours } from './sections/Colours.tsx'
import { Controls } from './sections/Controls.tsx'
import { EmptyStates } from './sections/EmptyStates.tsx'
import { Fields } from './sections/Fields.tsx'
import { Headers } from './sections/Headers.tsx'
import { Lists } from './sections/Lists.tsx'
import { ListsInStates } from './sections/ListsInStates.tsx'
import { LiveShows } from './sections/LiveShows.tsx'
import { LiveSounds } from './sections/LiveSounds.tsx'
import { LiveVideo } from './sections/LiveVideo.tsx'
import { Loading } from './sections/Loading.tsx'
import { Markdowns } from './sections/Markdowns.tsx'
import { Opening } from './sections/Opening.tsx'
import { Orders } from './sections/Orders.tsx'
import { Payouts } from './sections/Payouts.tsx'
import { Photos } from './sections/Photos.tsx'
import { Pickers } from './sections/Pickers.tsx'
import { Plants } from './sections/Plants.tsx'
import { Prices } from './sections/Prices.tsx'
import { Results } from './sections/Results.tsx'
import { Reviews } from './sections/Reviews.tsx'
import { ScreenSheets } from './sections/ScreenSheets.tsx'
import { Scrolling, ScrollingInbox } from './sections/Scrolling.tsx'
import { Searches } from './sections/Searches.tsx'
import { Sellers } from './sections/Sellers.tsx'
import { SellingFields } from './sections/SellingFields.tsx'
import { SellingFrame } from './sections/SellingFrame.tsx'
import { SellingRows } from './sections/SellingRows.tsx'
import { SellingShipping } from './sections/SellingShipping.tsx'
import { Sheets } from './sections/Sheets.tsx'
import { ShowCards } from './sections/ShowCards.tsx'
import { Texts } from './sections/Texts.tsx'
import { WebPages } from './sections/WebPages.tsx'
import { WritingReviews } from './sections/WritingReviews.tsx'

const { COLORS } = materialTheme

/** Add a shared component: write its section, name it here. The page /components/<name> opens on it. */
const sections: Record<string, React.ComponentType> = {
  Texts,
  Buttons,
  Controls,
  Fields,
  SellingFields,
  Address,
  Avatars,
  Banners,
  Prices,
  Cards,
  Checkout,
  Sellers,
  SellingFrame,
  SellingShipping,
  SellingRows,
  Headers,
  Loading,
  Empty: EmptyStates,
  Colours,
  Orders,
  Payouts,
  Pickers,
  Sheets,
  ScreenSheets,
  Lists,
  States: ListsInStates,
  Results,
  Searches,
  Scrolling,
  ScrollingInbox,
  Photos,
  Plants,
  Opening,
  Auctions,
  Reviews,
  WritingReviews,
  LiveShows,
  ShowCards,
  BareLives,
  Web: WebPages,
  Markdown: Markdowns,
  LiveVideo,
  LiveSounds,
}
const names = Object.keys(sections)

/** Every shared component in each of its states; only developers and tests come here. */
export const GalleryScreen = ({ route }: { route: { params?: RootStackParams['Gallery'] } }) => {
  const { section, photo, hasTalk } = route.params ?? {}
  if (photo) return <Picture source={photo} style={styles.photo} />
  return hasTalk ? <BareTalk /> : <Sections asked={section} />
}

const Sections = ({ asked }: { asked?: string }) => {
  const [open, setOpen] = useState(asked && names.includes(asked) ? asked : names[0]!)
  const Section = sections[open]!
  const bar = useRef<React.ComponentRef<typeof ScrollView>>(null)

  return (
    <ScreenFrame back title="Gallery">
      <ScrollView
        ref={bar}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        style={styles.bar}
        contentContainerStyle={styles.row}
      >
        {names.map(name => (
          <Tap
            key={name}
            role="tab"
            aria-selected={name === open}
            style={[styles.tab, name === open && styles.open]}
            onLayout={({ nativeEvent: { layout } }) => {
              if (name === asked) bar.current?.scrollTo({ x: layout.x - BASE, animated: false })
            }}
            onPress={() => setOpen(name)}
          >
            <AppText bold size={13} color={name === open ? COLORS.WHITE : COLORS.PRIMARY}>
              {name}
            </AppText>
          </Tap>
        ))}
      </ScrollView>
      <View key={open} style={styles.section}>
        <Section />
      </View>
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  photo: { flex: 1 },
  bar: { flexGrow: 0, marginHorizontal: -BASE },
  row: { gap: BASE / 2, paddingHorizontal: BASE, paddingVertical: BASE / 2 },
  tab: {
    minHeight: 44,
    paddingHorizontal: BASE,
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: COLORS.SECONDARY_LIGHT,
  },
  open: { backgroundColor: COLORS.PRIMARY },
  section: { paddingVertical: BASE / 2 },
})
