import Svg, { Path, type SvgProps } from 'react-native-svg'
import { materialTheme } from '../../../../components/ui/theme.ts'

/** A dart that flies to the right: where to slide. */
export const SlideArrowIcon = (props: SvgProps) => (
  <Svg width={62} height={42} viewBox="0 0 62 42" fill="none" {...props}>
    <Path
      fill={materialTheme.COLORS.PRIMARY}
      d="M5 1.2 58.6 18.3C61.4 19.2 61.4 22.8 58.6 23.7L5 40.8C2 41.8 -.6 38.6 1 35.9L9.2 22.5C9.8 21.5 9.8 20.5 9.2 19.5L1 6.1C-.6 3.4 2 .2 5 1.2Z"
    />
  </Svg>
)
