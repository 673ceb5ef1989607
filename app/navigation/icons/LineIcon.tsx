import Svg, { type SvgProps } from 'react-native-svg'
import { idle } from './colors.ts'

/** The frame of the tab icons that are drawn with a pen. */
export const LineIcon = (props: SvgProps) => (
  <Svg
    width={55}
    height={50}
    viewBox="0 0 55 18"
    fill="none"
    stroke={idle}
    strokeLinecap="round"
    strokeLinejoin="round"
    {...props}
  />
)
