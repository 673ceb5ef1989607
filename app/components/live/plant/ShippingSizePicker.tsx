import { t } from '../../../i18n/t.ts'
import { memoField } from '../../ui/form/memoField.ts'
import { BubblePicker, type BubblePickerProps, type PickerItem } from './BubblePicker.tsx'

interface Props extends BubblePickerProps {
  onChangeSelectedValue: (name: string, size: PickerItem['id']) => void
}

/** The box in which a plant travels. */
export const ShippingSizePicker = memoField(({ name, items, selectedValue, onChangeSelectedValue }: Props) => (
  <BubblePicker
    title={t('screen:listing:EditListingShippingPackageDimensionsLabel')}
    items={items}
    isSelected={id => id === selectedValue}
    onSelect={id => onChangeSelectedValue(name, id)}
  />
))
