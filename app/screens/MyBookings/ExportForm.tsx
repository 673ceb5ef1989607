/*
 * Offers the choices for an export of orders, sends the request and shows how it went. The choice
 * belongs to the parent, which gets every change through choose, while loading, error and result
 * come from the store. Changing the choice resets that export state, and so does unmounting,
 * because an outcome belongs to the choice it was asked for. After a success the button for
 * sending gives way to one that closes.
 */
import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { BindingButton } from '../../components/ui/BindingButton.tsx'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { ActionSheet, type ActionSheetHandle } from '../../components/ui/sheets/ActionSheet.tsx'
import { SheetBar } from '../../components/ui/sheets/SheetBar.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { now } from '../../device/clock'
import { type ExportRange, exportRanges, startOfRange } from '../../domain/orders/exportRanges.ts'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { exportMyBookings, resetExports } from '../../store/orders/orderExport.ts'
import { selectCurrentUserEmail } from '../../store/users/currentUserSelectors.ts'

const { COLORS } = materialTheme

export interface ExportChoice {
  /** Only what is still to be shipped, from whenever it is. */
  readonly readyToShipOnly: boolean
  /**
   * Kept while readyToShipOnly is on, though it has no effect then, so turning that off brings the
   * earlier range back.
   */
  readonly range: ExportRange
}
interface Props {
  choice: ExportChoice
  /**
   * Takes the whole choice, not just the changed part.
   */
  choose: (choice: ExportChoice) => void
  close: () => void
}

/**
 * The button, the sheet and the label sent with the request all take their words from here and so
 * agree. A new range needs a text under this key.
 */
const labelOf = (range: ExportRange) => t(`screen:booking:ExportOptions:${range}`)

export const ExportForm = ({ choice, choose, close }: Props) => {
  const dispatch = useDispatch()
  const email = useSelector(selectCurrentUserEmail)
  const { isLoading, error, result } = useSelector(state => state.orderExport)
  const ranges = useRef<ActionSheetHandle>(null)
  const { readyToShipOnly } = choice
  // With readyToShipOnly on and Last7days chosen, this is AllTime: the disabled button says so,
  // and the request starts from there too. The choice itself is left alone.
  const range = readyToShipOnly ? 'AllTime' : choice.range
  const isSent = result === 'success'
  // Does nothing on mounting; the inner function is the cleanup. Without it the outcome of this
  // export would still be in the store when the form opens again.
  useEffect(() => () => void dispatch(resetExports()), [dispatch])

  // The part is laid over the current choice, so picking a range keeps readyToShipOnly and the
  // other way round.
  const change = (next: Partial<ExportChoice>) => {
    choose({ ...choice, ...next })
    dispatch(resetExports())
  }
  // The clock is read at the press, so a range counts back from the moment of sending and not from
  // when the form was drawn.
  const send = () =>
    dispatch(exportMyBookings({ readyToShipOnly, date: startOfRange(range, now()), rangeLabel: labelOf(range) }))

  return (
    <>
      <SheetBar bold title={t('screen:booking:ExportOrdersTitle')} onClose={close} />
      <ScrollView contentContainerStyle={styles.form}>
        <View style={styles.picture}>
          <Icon family="Feather" name="download" size={50} color={COLORS.PRIMARY} />
        </View>
        <AppText center>{t('screen:booking:ExportOrdersDesc')}</AppText>
        <View role="radiogroup" aria-label={t('screen:booking:ExportOrdersTitle')} style={styles.pills}>
          {pills.map(([title, isChosen]) => (
            <Button
              key={title}
              role="radio"
              aria-checked={readyToShipOnly === isChosen}
              noPadding
              primaryColor={COLORS.INFO}
              invertColor={readyToShipOnly !== isChosen}
              title={t(title)}
              fontSize={13}
              height={44}
              containerStyle={styles.pill}
              onPress={() => change({ readyToShipOnly: isChosen })}
            />
          ))}
        </View>
        <Button
          secondary
          noPadding
          iconRight
          title={labelOf(range)}
          icon={<Icon family="Feather" name="chevron-down" size={25} color={COLORS.PRIMARY} />}
          height={44}
          disabled={readyToShipOnly}
          onPress={() => ranges.current?.show()}
        />
        {error && <ErrorBanner slim text={t('screen:form:Error')} style={styles.error} />}
        {!isSent && (
          <AppText center>
            {t(readyToShipOnly ? 'screen:booking:ExportOrdersRTPDesc' : 'screen:booking:ExportOrdersAllDesc')}
          </AppText>
        )}
        {email && <RichText center textKey="screen:booking:ExportOrdersEmailTo" values={{ email }} />}
        {isSent && (
          <AppText bold center role="status" aria-live="polite" color={COLORS.PRIMARY}>
            {t('screen:booking:ExportOrdersSuccess')}
          </AppText>
        )}
        {isSent ? (
          <BindingButton secondary title={t('screen:form:Close')} onPress={close} />
        ) : (
          <Button title={t('screen:booking:ExportOrdersCTA')} loading={isLoading} onPress={send} />
        )}
        <ActionSheet
          ref={ranges}
          aria-label={t('screen:booking:ExportOrdersAllDesc')}
          options={exportRanges.map(name => ({ label: labelOf(name), onPress: () => change({ range: name }) }))}
        />
      </ScrollView>
    </>
  )
}

/**
 * Each pair is a text key and the value of readyToShipOnly that it stands for. As the values are
 * true and false, exactly one radio button is checked at a time.
 */
const pills = [
  ['screen:booking:ExportOrdersRTPCTA', true],
  ['screen:booking:ExportOrdersAllCTA', false],
] as const

/**
 * The banner has no margin of its own here because the gap of the form already keeps it apart.
 */
const styles = StyleSheet.create({
  form: { padding: BASE, paddingTop: 0, gap: BASE },
  picture: { alignItems: 'center' },
  pills: { flexDirection: 'row', gap: BASE / 2 },
  pill: { flex: 1 },
  error: { marginVertical: 0 },
})
