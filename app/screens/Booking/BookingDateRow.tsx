/*
 * Shows the start of an order in the user's own time zone, as a short localised date without the
 * time. An order without a start gets no row at all, and accessible lets label and date be read as
 * one element.
 */
import { StyleSheet } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { dateTimeInUserZone } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import { Section } from './Section.tsx'

export const BookingDateRow = ({ startAt }: { startAt?: string }) =>
  startAt && (
    <Section accessible style={styles.row}>
      <AppText semiBold color={materialTheme.COLORS.PRIMARY}>
        {t('screen:booking:BookingBreakdownDate')}
      </AppText>
      <AppText>{dateTimeInUserZone(startAt).format('ll')}</AppText>
    </Section>
  )

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: BASE / 2 },
})
