import { StyleSheet, View } from 'react-native'
import { useHeldUnits } from '../../components/listings/useHeldUnits.ts'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { namedSearch } from '../../domain/discovery/searchQuery.ts'
import type { PlantFact } from '../../domain/listings/plantFacts.ts'
import { label } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectPlantFacts } from '../../store/listings/listingSelectors.ts'
import { PlantDescription } from './PlantDescription.tsx'

const { COLORS } = materialTheme

/** What kind of plant it is, fact by fact, and what its seller writes. */
export const PlantInfoTable = ({ listingId }: { listingId: string }) => {
  const facts = useSelector(selectPlantFacts(listingId, useHeldUnits(listingId)))
  return (
    <View>
      <View role="table">
        {facts.map(fact => (
          <FactRow key={fact.title} {...fact} />
        ))}
      </View>
      <PlantDescription listingId={listingId} />
    </View>
  )
}

const FactRow = ({ title, value, filter, isHeading }: PlantFact) => {
  const text = label(value)
  const searchFilters = filter && isHeading ? namedSearch(text, filter) : filter
  return (
    <View role="row" accessible={!searchFilters} style={styles.row}>
      <AppText p semiBold role="rowheader">
        {label(title)}
      </AppText>
      <View role="cell" style={styles.value}>
        {searchFilters ? (
          <Tap
            role="link"
            reach={edge}
            style={styles.link}
            onPress={() => navigate('SearchListingsResults', { searchFilters })}
          >
            <AppText p underline color={COLORS.PRIMARY} style={[styles.right, styles.linked]}>
              {text}
            </AppText>
          </Tap>
        ) : (
          <AppText p style={styles.right}>
            {text}
          </AppText>
        )}
      </View>
    </View>
  )
}

const height = 40
const edge = 4
const styles = StyleSheet.create({
  // A long value, or large type, takes the next line as a whole.
  row: {
    minHeight: height,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: BASE,
    paddingVertical: edge,
  },
  value: { flexGrow: 1, maxWidth: '100%' },
  link: { minHeight: height - 2 * edge, justifyContent: 'center' },
  right: { textAlign: 'right' },
  linked: { textDecorationColor: COLORS.INFO },
})
