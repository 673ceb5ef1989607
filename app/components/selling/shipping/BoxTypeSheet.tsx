/*
 * Lays two pictures side by side in an information sheet with a single button to close it. It
 * keeps no state: the caller owns the ref and opens the sheet through it, as PackageFields does.
 */
import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { BoxSides } from '../../ui/pictures/BoxSides.tsx'
import { PlantBox } from '../../ui/pictures/PlantBox.tsx'
import type { BottomSheetHandle } from '../../ui/sheets/BottomSheet.tsx'
import { InformationSheet } from '../../ui/sheets/InformationSheet.tsx'
import { BASE } from '../../ui/theme.ts'

/** Shows which box suits a plant, and which of its sides is which. */
export const BoxTypeSheet = ({ sheet }: { sheet: React.RefObject<BottomSheetHandle | null> }) => (
  <InformationSheet
    sheet={sheet}
    title={t('screen:listing:BoxDimensionExampleTitle')}
    information={
      <View style={styles.pictures}>
        {[PlantBox, BoxSides].map((Picture, place) => (
          <View key={place} style={styles.picture}>
            <Picture width="100%" height="100%" />
          </View>
        ))}
      </View>
    }
    closeButtonText={t('screen:form:Ok').toUpperCase()}
  />
)

/**
 * The pictures fill their frames, so these sizes decide how large they are. Two frames of 150 and
 * the gap may be wider than the sheet; then both shrink in width and keep their height.
 */
const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', gap: BASE / 2 },
  picture: { flexShrink: 1, width: 150, height: 180 },
})
