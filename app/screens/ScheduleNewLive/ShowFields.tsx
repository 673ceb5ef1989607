import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { DescriptionField } from '../../components/selling/DescriptionField.tsx'
import { DatePickerField } from '../../components/ui/form/DatePickerField.tsx'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { memoPart } from '../../components/ui/form/memoPart.ts'
import type { useForm } from '../../components/ui/form/useForm.ts'
import { useSteady } from '../../components/ui/hooks/useSteady.ts'
import { ListingPhotosField } from '../../components/ui/photos/ListingPhotosField.tsx'
import type { BottomSheetHandle } from '../../components/ui/sheets/BottomSheet.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { showPushTutorial } from '../../device/notifications/push'
import type { ShowFormValues } from '../../domain/live/showForm.ts'
import type { ListingImage } from '../../domain/records/records.ts'
import { t } from '../../i18n/t.ts'
import { photoSize } from './formLook.ts'
import { LiveCalendarSheet } from './LiveCalendarSheet.tsx'

const names = ['images', 'name', 'description', 'date'] as const

interface Props {
  form: Pick<
    ReturnType<typeof useForm<Pick<ShowFormValues, (typeof names)[number]>, unknown>>,
    'values' | 'errors' | 'change' | 'text' | 'value'
  >
  /** Those that the show has. */
  images?: readonly ListingImage[]
  /** The form, by `keyOf`. */
  asker: string
}

const photo = { ...photoSize, text: t('screen:listing:AddPhoto') }
const describe = t('screen:live:ScheduleNewLiveDescriptionLabel')
const description = {
  label: (
    <AppText bold size={14}>
      {describe}
    </AppText>
  ),
  title: describe,
  placeholder: t('screen:live:ScheduleNewLiveDescriptionPlaceholder'),
}

/** What people see of a show before it begins. */
export const ShowFields = memoPart(names, ({ form, images, asker }: Props) => {
  const calendar = useRef<BottomSheetHandle>(null)
  const openCalendar = useSteady(() => {
    calendar.current?.open()
    // What time on air costs, for whoever has not seen that yet.
    showPushTutorial('show_schedule_new_live_pricing_tutorial')
  })
  return (
    <View style={styles.row}>
      <ListingPhotosField {...form.value('images')} images={images} numberOfImages={1} tile={photo} asker={asker} />
      <View style={styles.texts}>
        <FormInput
          {...form.text('name')}
          small
          autoFocus={!form.values.name}
          label={t('screen:live:ScheduleNewLiveNameLabel')}
          placeholder={t('screen:live:ScheduleNewLiveNamePlaceholder')}
          returnKeyType="done"
        />
        <DescriptionField {...form.text('description')} {...description} small />
        <DatePickerField
          name="date"
          small
          label={t('screen:live:ScheduleNewLiveDateLabel')}
          placeholder={t('screen:live:ScheduleNewLiveDatePlaceholder')}
          value={form.values.date}
          handleOpenDatePicker={openCalendar}
        />
        <LiveCalendarSheet sheet={calendar} onConfirm={date => form.change('date', date)} />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: BASE },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 140 },
})
