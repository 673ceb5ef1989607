/*
 * Draws a bar with a search field and a button that closes the page. The text lives with the
 * caller: typing goes out through setSearch and comes back as search, so a caller that does not
 * store it leaves the field unchanged. Submitting and closing are handed on to the caller as well.
 */
import { type ComponentRef, useRef } from 'react'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useFirstFocus } from '../../device/input/firstFocus'
import { isAndroid } from '../../device/platform'
import { t } from '../../i18n/t.ts'
import { TextField } from '../ui/form/TextField.tsx'
import { Icon } from '../ui/Icon.tsx'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  placeholder?: string
  search: string
  setSearch: (search: string) => void
  handleSearchSubmit: () => void
  handleGoBack: () => void
}

/** The top of a page that searches while one types: the field, and the way out. */
export const SearchBox = (props: Props) => {
  // The placeholder also serves as the name that screen readers give the field, so it should make
  // sense on its own.
  const { placeholder = t('screen:listing:SearchPlaceholder'), search, setSearch } = props
  const { top } = useSafeAreaInsets()
  const field = useRef<ComponentRef<typeof TextInput>>(null)
  // What this returns is spread into the field ahead of autoCorrect and the props after it, so
  // those win where both set the same one.
  const firstFocus = useFirstFocus(field)
  // Empties the text by way of the caller, then puts the caret back so that typing can go on. The
  // button for it is drawn on Android only, and only while there is text.
  const clear = () => {
    setSearch('')
    field.current?.focus()
  }

  // The inset is added to the padding, not set as a margin, so the white of the bar reaches up
  // behind the status bar.
  return (
    <View style={[styles.bar, { paddingTop: top + BASE / 2 }]}>
      <View style={styles.box}>
        <TextField
          ref={field}
          role="searchbox"
          aria-label={placeholder}
          placeholder={placeholder}
          value={search}
          {...firstFocus}
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          onChangeText={setSearch}
          onSubmitEditing={props.handleSearchSubmit}
          style={[styles.field, noOutline]}
        />
        {isAndroid && search !== '' && (
          <Tap aria-label={t('screen:form:Clear')} style={styles.clear} onPress={clear}>
            <Icon family="Feather" name="x" size={18} color={COLORS.MUTED} />
          </Tap>
        )}
      </View>
      <Tap style={styles.close} onPress={props.handleGoBack}>
        <AppText size={16} color={COLORS.PRIMARY}>
          {t('screen:form:Close')}
        </AppText>
      </Tap>
    </View>
  )
}

/** The caret shows where one is. Inline, since the page has a rule for all outlines. */
const noOutline = { outlineWidth: 0 }

/**
 * The radius of the box is half its height, 22 of 44, which makes its ends round; change both
 * together. The buttons share that height and so line up with it.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: BASE / 2,
    paddingLeft: BASE,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.BORDER_COLOR,
    backgroundColor: COLORS.WHITE,
  },
  box: { flex: 1, flexDirection: 'row', height: 44, borderRadius: 22, backgroundColor: COLORS.GREY },
  // Else a long text takes room from the button.
  field: { flexBasis: 0, marginVertical: 0, paddingLeft: BASE },
  clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  close: { height: 44, paddingHorizontal: BASE, justifyContent: 'center' },
})
