import { Path } from 'react-native-svg'
import { LineDrawing } from './LineDrawing.tsx'

export const LockedShield = ({ size }: { size: number }) => (
  <LineDrawing size={size}>
    <Path d="M12 22C7 20 4 16.5 4 12V5L12 2L20 5V12C20 16.5 17 20 12 22Z" />
    <Path d="M9 11.5H15V15.5H9ZM10 11.5V9.5A2 2 0 0 1 14 9.5V11.5" />
  </LineDrawing>
)
