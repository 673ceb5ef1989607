import { t } from '../../../i18n/t.ts'
import { memoField } from '../../ui/form/memoField.ts'
import { BubblePicker, type BubblePickerProps } from './BubblePicker.tsx'

interface Props extends BubblePickerProps {
  onChangeSelectedValue: (name: string, seconds: string) => void
}

/** How long an auction runs. */
export const AuctionTimerPicker = memoField(({ name, items, selectedValue, onChangeSelectedValue }: Props) => (
  <BubblePicker
    title={t('screen:live:AddPlantAuctionTimer')}
    items={items}
    isSelected={id => Number(id) === Number(selectedValue)}
    onSelect={id => onChangeSelectedValue(name, String(id))}
  />
))

/** By their seconds. */
export const auctionTimers = [
  { id: 10, label: ':10' },
  { id: 15, label: ':15' },
  { id: 20, label: ':20' },
  { id: 30, label: ':30' },
  { id: 60, label: '1:00' },
  { id: 120, label: '2:00' },
  { id: 180, label: '3:00' },
  { id: 240, label: '4:00' },
]
