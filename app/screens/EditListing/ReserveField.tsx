/*
 * Shows the reserve price in one of two forms. Members get a real price input, wired to the form
 * by the props that are passed through, with a line above it that leads to their membership.
 * Others get a look-alike with the same label and placeholder, which takes no text and opens a
 * sheet about becoming a member.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BecomeMemberSheet } from '../../components/selling/BecomeMemberSheet.tsx'
import { FieldFrame } from '../../components/ui/form/FieldFrame.tsx'
import { PriceInput } from '../../components/ui/form/PriceInput.tsx'
import type { BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { USDCurrency } from '../../domain/currencies.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'

const { COLORS } = materialTheme

/**
 * All that PriceInput takes, plus the flag, which is split off below so that it does not reach the
 * input.
 */
type Props = React.ComponentProps<typeof PriceInput> & { isMember: boolean }

/** The least that a seller takes for an auction: members can ask for more than its start. */
export const ReserveField = ({ isMember, ...field }: Props) => {
  // Created before the branch because hooks must run in the same order at each render, even though
  // only non-members have a sheet to attach to it.
  const sheet = useRef<BottomSheetHandle>(null)
  // Label and placeholder are shared by both forms, so the field reads the same before and after
  // someone becomes a member.
  const label = t('screen:listing:ReservePriceLabel')
  const placeholder = t('screen:listing:ReservePricePlaceholder')
  if (isMember)
    return (
      <>
        <Tap style={styles.badge} onPress={() => navigate('Membership')}>
          <RichText size={12} textKey="screen:listing:ReserveMembershipLabel" />
        </Tap>
        <PriceInput
          {...field}
          label={label}
          placeholder={placeholder}
          keyboardType="decimal-pad"
          currencyLabel={USDCurrency.label}
        />
      </>
    )
  // The field props go unused here, so a non-member cannot change the reserve. This matches
  // listingRules, which asks for a reserve price only of members.
  return (
    <>
      <FieldFrame>
        <Tap style={styles.block} onPress={() => sheet.current?.open()}>
          <View style={styles.head}>
            <AppText bold size={16}>
              {label}
            </AppText>
            <AppText bold size={10} color={COLORS.PRIMARY_INVERT} style={styles.tag}>
              {t('screen:listing:MembersOnly')}
            </AppText>
          </View>
          <AppText muted size={15}>
            {placeholder}
          </AppText>
        </Tap>
      </FieldFrame>
      <BecomeMemberSheet sheet={sheet} isMember={isMember} />
    </>
  )
}

/**
 * On the tag, overflow is hidden so that its background is cut to the rounded corners.
 */
const styles = StyleSheet.create({
  badge: {
    marginBottom: BASE / 2,
    padding: BASE / 2,
    borderRadius: BASE / 2,
    backgroundColor: COLORS.SECONDARY_LIGHT,
  },
  block: { gap: BASE / 2, paddingBottom: BASE / 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  tag: { paddingHorizontal: BASE / 2, borderRadius: BASE / 2, backgroundColor: COLORS.PRIMARY, overflow: 'hidden' },
})
