import { Circle, Path } from 'react-native-svg'
import { LineDrawing } from './LineDrawing.tsx'

export const LeafInCircle = ({ size }: { size: number }) => (
  <LineDrawing size={size}>
    <Circle cx={12} cy={12} r={10} />
    <Path d="M8 16.5C6.5 10.5 10 7 17 7C17.5 13.5 14 17 8.5 14.5M8 16.5L13 11" />
  </LineDrawing>
)
