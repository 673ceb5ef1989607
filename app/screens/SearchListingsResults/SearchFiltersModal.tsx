import equal from 'fast-deep-equal'
import { useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { useBottomRoom } from '../../components/ui/hooks/useBottomRoom.ts'
import { loadIcons } from '../../components/ui/iconFamilies.ts'
import { BottomSheet, type BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { SheetBar } from '../../components/ui/sheets/SheetBar.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import type { Choices } from '../../domain/discovery/searchQuery.ts'
import { t } from '../../i18n/t.ts'
import { FilterFields } from './FilterFields.tsx'

interface Props {
  ref: React.Ref<BottomSheetHandle>
  /** What "Clear all" goes back to. */
  initialValues: Choices
  /** What the results on screen were asked with; a new search may have changed it. */
  choices: Choices
  /** The ticked options and the range of prices, and the order apart. */
  handleSearchWithSecondaryFilters: (options: Choices, sort?: string) => void
  /** "Clear all" runs no search yet. */
  onClear: () => void
  country?: string
}

/** Narrows a search down and orders it. What was set without searching is still there when it is opened again. */
export const SearchFiltersModal = (props: Props) => {
  const { ref, initialValues, choices, country, handleSearchWithSecondaryFilters, onClear } = props
  const sheet = useRef<BottomSheetHandle>(null)
  useImperativeHandle(ref, () => ({
    open: () => sheet.current?.open(),
    close: before => sheet.current?.close(before),
  }))
  useEffect(() => {
    // The boxes to tick should come up with the sheet.
    void loadIcons('FontAwesome')
    void loadIcons('Entypo')
  }, [])
  const room = useBottomRoom()

  const asked = { ...initialValues, ...choices }
  const [start, setStart] = useState(asked)
  const [values, setValues] = useState(asked)
  if (!equal(start, asked)) {
    setStart(asked)
    setValues(asked)
  }
  const change = useCallback((name: string, value: unknown) => setValues(now => ({ ...now, [name]: value })), [])

  const search = () => {
    const { sort, ...options } = values
    handleSearchWithSecondaryFilters(Object.fromEntries(Object.entries(options).filter(([, value]) => value)), sort)
    sheet.current?.close()
  }
  const clear = () => {
    setValues(initialValues)
    onClear()
  }

  const title = t('screen:listing:SearchListingResultsFilters')
  return (
    <BottomSheet
      ref={sheet}
      aria-label={title}
      top={100}
      bar={
        <View style={styles.bar}>
          <View style={styles.handle} />
          <SheetBar bold color={COLORS.PRIMARY} title={title.toUpperCase()} onClose={() => sheet.current?.close()} />
        </View>
      }
    >
      <FilterFields values={values} setFieldValue={change} country={country} />
      <View style={[styles.footer, room]}>
        <Tap style={styles.clear} onPress={clear}>
          <AppText bold underline color={COLORS.TRUE_BLACK}>
            {t('screen:form:ClearAll')}
          </AppText>
        </Tap>
        <Button
          solidSecondary
          width={200}
          height={48}
          containerStyle={styles.search}
          title={t('screen:form:Filter')}
          onPress={search}
        />
      </View>
    </BottomSheet>
  )
}

const { COLORS } = materialTheme
const line = { borderColor: COLORS.DEFAULT }
const styles = StyleSheet.create({
  bar: { paddingTop: BASE / 2, borderBottomWidth: StyleSheet.hairlineWidth, ...line },
  handle: { alignSelf: 'center', width: 40, height: 4, borderRadius: 2, backgroundColor: COLORS.DEFAULT },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: BASE,
    paddingHorizontal: BASE,
    paddingTop: BASE / 2,
    borderTopWidth: StyleSheet.hairlineWidth,
    ...line,
  },
  clear: { minHeight: 44, justifyContent: 'center' },
  search: { flexShrink: 1 },
})
