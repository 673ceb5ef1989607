import { ScrollView, StyleSheet, View } from 'react-native'
import { useClock } from '../../components/ui/hooks/useClock.ts'
import { AppLogo } from '../../components/ui/pictures/AppLogo.tsx'
import { SlideIn } from '../../components/ui/sheets/SlideIn.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { RichText } from '../../components/ui/text/RichText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { showHoursOf, type ShowSpan } from '../../domain/live/showHours.ts'
import type { DateTime } from '../../domain/time/dateTime.ts'
import { t } from '../../i18n/t.ts'
import { HourGrid } from './HourGrid.tsx'

const { COLORS } = materialTheme
/** Some clocks are a quarter or half an hour off the others. */
const aQuarter = 15 * 60_000

interface Props {
  day: DateTime
  span?: ShowSpan
  choose: (hour: number) => void
}

/** The hours in which a show can begin on a day, up to the next morning. */
export const HourPicker = ({ day, span, choose }: Props) => {
  const now = useClock(now => now - (now % aQuarter))
  const hours = showHoursOf(day, now)
  return (
    <ScrollView style={styles.hours} contentContainerStyle={styles.content}>
      <SlideIn>
        <View style={styles.head}>
          <RichText
            role="heading"
            bold
            size={22}
            color={COLORS.WHITE}
            textKey="screen:live:PrimetimeTitle"
            tags={{ y: green, i: logo }}
          />
          <RichText size={13} color={COLORS.WHITE} textKey="screen:live:SelectHoursLabel" tags={{ y: white }} />
          <AppText semiBold size={12} color={COLORS.PRIMARY} style={styles.badge}>
            {t('screen:live:FreeDailyLiveStream')}
          </AppText>
        </View>
        <RichText center textKey="screen:live:SelectTime" tags={{ y: bold }} />
      </SlideIn>
      <HourGrid hours={hours.filter(({ hour }) => hour < 24)} span={span} choose={choose} />
      <AppText muted center size={12}>
        {day.add(1, 'day').format('dddd, MMMM D')}
      </AppText>
      <HourGrid hours={hours.filter(({ hour }) => hour >= 24)} span={span} choose={choose} />
    </ScrollView>
  )
}

const logo = () => <AppLogo width={45} height={45} />
const green = (text: string) => (
  <AppText bold size={22} color={COLORS.SECONDARY}>
    {text}
  </AppText>
)
const white = (text: string) => (
  <AppText bold size={13} color={COLORS.WHITE}>
    {text}
  </AppText>
)
const bold = (text: string) => <AppText bold>{text}</AppText>

const styles = StyleSheet.create({
  hours: { flex: 1 },
  content: { padding: BASE, gap: BASE / 2 },
  head: { gap: BASE / 2, marginBottom: BASE, padding: BASE, borderRadius: 12, backgroundColor: COLORS.PRIMARY },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: BASE / 2,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: COLORS.SECONDARY,
  },
})
