import { View, type ViewProps } from 'react-native'
import { useReadingOrder } from '../../../device/input/readingOrder'

interface Props extends ViewProps {
  ref?: React.Ref<React.ComponentRef<typeof View>>
  index: number
}

/** What a `FlashList` draws around each row, so that rows are read in their order, whichever was drawn first. */
export const Cell = ({ index, ...view }: Props) => {
  useReadingOrder(view.ref, index)
  return <View {...view} />
}
