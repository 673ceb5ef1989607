import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import type { BottomSheetHandle } from '../BottomSheet.tsx'
import { InformationSheet } from '../InformationSheet.tsx'
import { BoxSides } from '../pictures/BoxSides.tsx'
import { PlantBox } from '../pictures/PlantBox.tsx'
import { BASE } from '../theme.ts'

/** Shows which box suits a plant, and which of its sides is which. */
export const BoxTypeSheet = ({ sheet }: { sheet: React.RefObject<BottomSheetHandle | null> }) => (
  <InformationSheet
    sheet={sheet}
    title={t('screen:listing:BoxDimensionExampleTitle')}
    information={
      <View style={styles.pictures}>
        <PlantBox {...size} />
        <BoxSides {...size} />
      </View>
    }
    closeButtonText={t('screen:form:Ok').toUpperCase()}
  />
)

const size = { width: 150, height: 180 }
const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: BASE / 2 },
})
