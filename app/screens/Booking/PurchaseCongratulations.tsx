/*
 * Fills the page with a gradient, lets leaves fall over it and puts a plant, a heading and one
 * button on top. FallingLeaves comes before the ScrollView, so the leaves lie behind the content.
 * The heading's size comes from a hook called right inside the JSX, which therefore must not be
 * moved under a condition.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { Grown } from '../../components/ui/Grown.tsx'
import { useIsNarrow } from '../../components/ui/hooks/useIsNarrow.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { PottedPlant } from '../../components/ui/pictures/PottedPlant.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme, textSizes } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'
import { FallingLeaves } from './FallingLeaves.tsx'

const { COLORS } = materialTheme

/** What a buyer sees first, right after paying. */
export const PurchaseCongratulations = ({
  handleHideCongratulationsBuy,
}: {
  /**
   * Called when the button is pressed. This component keeps no state and does not hide itself, so
   * the parent has to stop rendering it.
   */
  handleHideCongratulationsBuy: () => void
}) => (
  <LinearGradient
    colors={[COLORS.SECONDARY, COLORS.PRIMARY]}
    start={{ x: 0.2, y: 0 }}
    end={{ x: 0.8, y: 1 }}
    style={styles.page}
  >
    <FallingLeaves />
    <ScrollView contentContainerStyle={styles.content}>
      <Grown>
        <View style={styles.picture}>
          <PottedPlant width={150} height={150} />
        </View>
      </Grown>
      <AppText
        bold
        center
        role="heading"
        aria-level={1}
        size={useIsNarrow() ? 16 : textSizes.h2}
        color={COLORS.PRIMARY_INVERT}
      >
        {t('screen:booking:Congratulations')}
      </AppText>
      <Button
        invertColor
        iconRight
        width={280}
        title={t('screen:booking:OpenOrderCTA')}
        icon={<Icon family="Feather" name="arrow-right" size={24} color={COLORS.PRIMARY} />}
        onPress={handleHideCongratulationsBuy}
      />
    </ScrollView>
  </LinearGradient>
)

/**
 * With flexGrow the content is centred while it is shorter than the page, and it can still scroll
 * once it is taller. The radius of 95 is half of 190 and makes the white-plant frame a circle,
 * with 20 left on each side of the 150 wide picture.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: BASE, gap: 1.5 * BASE },
  picture: {
    width: 190,
    height: 190,
    borderRadius: 95,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.PRIMARY_INVERT,
  },
})
