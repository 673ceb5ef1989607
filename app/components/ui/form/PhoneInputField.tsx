/*
 * Keeps a phone number and its country together as one entry, and reports both whenever either
 * changes. The starting value is read once; after that, typing and choosing a country each make a
 * new entry from the current one, which is stored here and told to the form. If reading the start
 * yields a mended text, the form hears of it after the first render, so that it does not go on
 * holding the older one.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { flagOf } from '../../../device/appearance/flag'
import { getPhoneNumberCountryCodeByLang } from '../../../domain/countries.ts'
import { movePhone, phoneCountries, type PhoneEntry, startPhone, typePhone } from '../../../domain/phoneEntry.ts'
import { getDefaultLang, t } from '../../../i18n/t.ts'
import { openWith } from '../../../navigation/service.ts'
import { Icon } from '../Icon.tsx'
import { Tap } from '../Tap.tsx'
import { AppText } from '../text/AppText.tsx'
import { type FieldProps, FieldFrame } from './FieldFrame.tsx'
import { memoField } from './memoField.ts'
import { TextField } from './TextField.tsx'

/**
 * Built once when the module loads, as the list is the same for each phone field. The dial code is
 * part of the label, so it can be read in the list.
 */
const countries = phoneCountries.map(({ key, label, dialCode }) => ({
  key,
  label: `${flagOf(key)}  ${label}  ${dialCode}`,
}))

interface Props extends Omit<FieldProps, 'small' | 'disabled'> {
  label: string
  /** Only what it starts with: from then on the field keeps its own text. */
  value?: string
  onChangeValue: (name: string, text: string) => void
  initialCountry?: string
  /** The country of the number, for the rule that tests it. */
  onChangeCountryCode?: (code: string) => void
}

/** An international phone number, set in groups while it is typed, and its country. */
export const PhoneInputField = memoField(({ name, label, value, error, placeholder, onBlur, ...props }: Props) => {
  const { initialCountry = getPhoneNumberCountryCodeByLang(getDefaultLang()), onChangeCountryCode } = props
  // The function form makes this run for the first render only. A later change of `value` or
  // `initialCountry` therefore leaves the text alone; a form that wants to start over has to mount
  // the field anew.
  const [[start, mended]] = useState(() => startPhone(value, initialCountry))
  const [entry, setEntry] = useState(start)
  // May find nothing for a country outside the list; the button's name then falls back to the bare
  // code.
  const country = phoneCountries.find(({ key }) => key === entry.country)

  // The text goes first, then its country, for forms that ask for it.
  const tell = (text: string, country: string) => {
    props.onChangeValue(name, text)
    onChangeCountryCode?.(country)
  }
  const change = (next: PhoneEntry) => {
    setEntry(next)
    tell(next.text, next.country)
  }

  // An effect event sees the current props without being a dependency, so the effect below can
  // keep an empty list and not report again at each render.
  const tellStart = useEffectEvent(() => {
    if (mended === undefined) return
    // A form without a number keeps none: the country's code alone would count as an edit.
    if (value === undefined) onChangeCountryCode?.(start.country)
    else tell(mended, start.country)
  })
  // Telling the form changes the parent's state, which must wait until rendering is over.
  useEffect(() => tellStart(), [])

  const chooseCountry = () =>
    openWith('SelectWithSearch', {
      title: t('screen:signUp:SignupFormCountryPlaceholder'),
      items: countries,
      selectedItemId: entry.country,
      // Choosing a country changes the entry as it was when the list was opened, and goes through
      // `change` like typing does, so text and country reach the form together.
      handleSetSelectedItem: key => change(movePhone(entry, key)),
    })

  return (
    <FieldFrame label={label} error={error}>
      <View style={styles.row}>
        <Tap
          style={styles.country}
          aria-label={`${t('screen:signUp:SignupFormCountryLabel')}: ${country?.label ?? entry.country}`}
          onPress={chooseCountry}
        >
          <AppText size={15}>{flagOf(entry.country)}</AppText>
          <Icon family="Entypo" name="chevron-thin-down" size={12} />
        </Tap>
        <TextField
          value={entry.text}
          placeholder={placeholder}
          keyboardType="phone-pad"
          textContentType="telephoneNumber"
          returnKeyType="done"
          onChangeText={text => change(typePhone(entry, text))}
          onBlur={() => onBlur?.(name)}
        />
      </View>
    </FieldFrame>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  country: { minWidth: 56, height: 44, marginVertical: -2, flexDirection: 'row', alignItems: 'center', gap: 8 },
})
