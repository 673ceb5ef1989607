import { StyleSheet, View } from 'react-native'
import { FrondnoteButton } from '../../components/selling/FrondnoteButton.tsx'
import { UpsMark } from '../../components/ui/pictures/UpsMark.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'

const { COLORS } = materialTheme

const tags = { ups: () => <UpsMark /> }

/** Says what an invoice is to a buyer who came here from elsewhere. */
export const QuickInvoiceNote = () => (
  <View style={styles.block}>
    <RichText p textKey="screen:listing:FrondnoteAd" color={COLORS.WHITE} tags={tags} />
    <FrondnoteButton disabled />
  </View>
)

const styles = StyleSheet.create({
  block: {
    padding: BASE,
    gap: BASE,
    alignItems: 'center',
    borderRadius: BASE,
    backgroundColor: COLORS.TRUE_BLACK,
  },
})
