import { StyleSheet, View } from 'react-native'
import { FrondnoteButton } from '../../components/selling/FrondnoteButton.tsx'
import { openEditor } from '../../components/selling/openEditor.ts'
import { Button } from '../../components/ui/Button.tsx'
import { useIsNarrow } from '../../components/ui/hooks/useIsNarrow.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

const { COLORS } = materialTheme

/** The ways to sell something; whoever has nothing yet is led to their first plant elsewhere on the page. */
export const NewListingBar = ({ hasPlants }: { hasPlants: boolean }) => (
  <View style={styles.bar}>
    {hasPlants && (
      <View style={styles.row}>
        <View style={styles.half}>
          <Button
            height={48}
            title={t('screen:myListings:AddSaleListings')}
            onPress={() => openEditor({ isListingAuction: false })}
          />
        </View>
        <View style={styles.half}>
          <Button
            secondary
            height={48}
            title={t('screen:myListings:AddAuctionListings')}
            onPress={() => openEditor({ isListingAuction: true })}
          />
        </View>
      </View>
    )}
    <View style={styles.row}>
      <FrondnoteButton onPress={() => navigate('QuickPay')} />
      {!useIsNarrow() && (
        <View style={styles.reason}>
          <AppText bold italic size={12}>
            {t('screen:myListings:QuickPayFastestInvoicing')}
          </AppText>
          <View style={styles.networks}>
            {networks.map(name => (
              <Icon key={name} family="FontAwesome" name={name} size={18} color={COLORS.PRIMARY} />
            ))}
          </View>
        </View>
      )}
    </View>
  </View>
)

/** Where plants are sold by word of mouth. */
const networks = ['facebook-square', 'instagram', 'youtube-play', 'reddit-alien'] as const

const styles = StyleSheet.create({
  bar: {
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    gap: BASE / 2,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLORS.BORDER_COLOR,
    backgroundColor: COLORS.WHITE,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  half: { flex: 1 },
  reason: { flex: 1, gap: 2 },
  networks: { flexDirection: 'row', gap: BASE / 2 },
})
