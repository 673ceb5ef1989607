import { StyleSheet, Text, View } from 'react-native'
import { formatDollars } from '../../../domain/money.ts'
import { RichText } from '../../ui/text/RichText.tsx'
import { fontBold, materialTheme } from '../../ui/theme.ts'
import { useListings } from '../channel/ListingsProvider.tsx'
import { useAuctions } from '../channel/useAuctions.ts'
import { ToldAvatar } from '../ToldAvatar.tsx'

const { BLACK, DARK_VEIL, GREY, PRIMARY, SECONDARY, WHITE } = materialTheme.COLORS

const inked = (color: string) => (words: string) => <Text style={[styles.strong, { color }]}>{words}</Text>
const [onLight, overPicture] = [inked(PRIMARY), inked(SECONDARY)]

/** Who leads with how much, or has won; on a light ground, or over the picture. */
export const BidInfo = ({ isLight = false }: { isLight?: boolean }) => {
  const { auctionIsOver } = useListings()
  const { winBid } = useAuctions()
  const { displayName = '', avatarUrl, bidAmount } = winBid
  if (!bidAmount) return null
  const shared = {
    color: isLight ? BLACK : WHITE,
    bold: true,
    numberOfLines: 2,
    style: styles.words,
    tags: { b: isLight ? onLight : overPicture },
  }
  return (
    <View style={[styles.badge, { backgroundColor: isLight ? GREY : DARK_VEIL }]}>
      <ToldAvatar aria-hidden size={22} firstName={displayName} profilePicture={avatarUrl} />
      {auctionIsOver ? (
        <RichText {...shared} textKey="screen:live:auctionWinner" values={{ username: displayName }} />
      ) : (
        <RichText
          {...shared}
          textKey="screen:live:auctionBid"
          values={{ username: displayName, amount: formatDollars(bidAmount) }}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    paddingHorizontal: 5,
    paddingVertical: 3,
    borderRadius: 50,
  },
  words: { flexShrink: 1 },
  strong: { fontFamily: fontBold },
})
