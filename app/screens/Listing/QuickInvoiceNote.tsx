import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/Button.tsx'
import { Icon } from '../../components/Icon.tsx'
import { RichText } from '../../components/RichText.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'
import { UpsMark } from '../../components/pictures/UpsMark.tsx'

const { COLORS } = materialTheme

const tags = { ups: () => <UpsMark /> }

/** Says what an invoice is to a buyer who came here from elsewhere. */
export const QuickInvoiceNote = () => (
  <View style={styles.block}>
    <RichText p textKey="screen:listing:FrondnoteAd" color={COLORS.WHITE} tags={tags} />
    {/* A sign, not a way. */}
    <Button
      disabled
      disableWithPrimayStyle
      width={180}
      height={44}
      primaryColor={COLORS.TIP}
      primaryTextColor={COLORS.BLACK}
      title={t('screen:myListings:AddQuickPayListing')}
      icon={<Icon family="Feather" name="zap" size={18} color={COLORS.BLACK} />}
    />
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
