import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { handleHaptic } from '../../../device/appearance/haptic'
import { timeOn } from '../../../domain/time/calendar.ts'
import { type DateTime, formatFullDate } from '../../../domain/time/dateTime.ts'
import { getHoursOptions, getMinutesOptions } from '../../../domain/time/timeOptions.ts'
import { t } from '../../../i18n/t.ts'
import { ActionSheetSelectField } from '../form/ActionSheetSelectField.tsx'
import { useClock } from '../hooks/useClock.ts'
import { Icon } from '../Icon.tsx'
import { SlideIn } from '../sheets/SlideIn.tsx'
import { AppText } from '../text/AppText.tsx'
import { BASE, materialTheme } from '../theme.ts'
import { CalendarFooter } from './CalendarFooter.tsx'

const { COLORS } = materialTheme

interface Props {
  day: DateTime
  hour?: number
  setHour: (hour: number) => void
  onConfirm: (date: string) => void
}

const aMinute = 60_000

/** The hour and the minutes of a day; what has passed meanwhile is no longer chosen. */
export const CalendarTime = ({ day, hour: chosenHour, setHour, onConfirm }: Props) => {
  const now = useClock(now => now - (now % aMinute))
  const [chosenMinute, setMinute] = useState<number>()
  const hours = getHoursOptions(day, now)
  const hour = hours.find(({ value }) => value === chosenHour)?.value
  const minutes = getMinutesOptions(day, hour, now)
  const minute = hour === undefined ? undefined : minutes.find(({ value }) => value === chosenMinute)?.value
  const time = hour === undefined || minute === undefined ? undefined : timeOn(day, hour, minute)

  return (
    <>
      <ScrollView style={styles.time} contentContainerStyle={styles.content}>
        <SlideIn>
          <AppText size={18}>{t('screen:listing:SelectAuctionHoursLabel')}</AppText>
        </SlideIn>
        <View style={styles.pickers}>
          <TimePicker
            label={t('screen:listing:HourTimeLabel')}
            options={hours}
            value={hour}
            choose={hour => {
              setHour(hour)
              setMinute(undefined)
            }}
          />
          <TimePicker
            label={t('screen:listing:MinutesTimeLabel')}
            options={minutes}
            value={minute}
            choose={setMinute}
          />
        </View>
      </ScrollView>
      {time ? (
        <CalendarFooter
          title={formatFullDate(time)}
          icon={<Icon family="Feather" name="arrow-right" size={20} color={COLORS.WHITE} />}
          iconRight
          onPress={() => onConfirm(time.toISOString())}
        />
      ) : (
        <CalendarFooter disabled title={t('screen:calendar:DefaultSelectTimePlaceholder')} />
      )}
    </>
  )
}

interface PickerProps {
  label: string
  options: readonly { readonly label: string; readonly value: number }[]
  value?: number
  choose: (value: number) => void
}

const TimePicker = ({ label, options, value, choose }: PickerProps) => (
  <View style={styles.picker}>
    <ActionSheetSelectField
      name={label}
      label={label}
      placeholder={t('screen:calendar:SelectTime')}
      items={options.map(({ label, value }) => ({ key: value, label }))}
      selectedValue={value}
      onChangeSelectedValue={(_, value) => {
        handleHaptic()
        choose(value)
      }}
    />
  </View>
)

const styles = StyleSheet.create({
  time: { flex: 1 },
  content: { padding: BASE, gap: BASE },
  pickers: { flexDirection: 'row', gap: BASE },
  picker: { flex: 1 },
})
