import { View, type ViewProps } from 'react-native'
import { useReadingOrder } from '../../device/readingOrder'

interface Props extends ViewProps {
  ref?: React.Ref<React.ComponentRef<typeof View>>
  index: number
}

/** What the list draws around each row. The newest is drawn first, but read last. */
export const Cell = ({ index, ...view }: Props) => {
  useReadingOrder(view.ref, index)
  return <View {...view} />
}
