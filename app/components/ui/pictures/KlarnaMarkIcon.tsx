import Svg, { Path, type SvgProps } from 'react-native-svg'

/** The letter by which people know with whom they pay later. */
export const KlarnaMarkIcon = (props: SvgProps) => (
  <Svg viewBox="0 0 24 24" {...props}>
    <Path d="M3 3H7.4V21H3ZM14 3H18.4C18.4 6.7 16.7 10 14 12.2L20 21H14.6L8.8 12.3C12 10.3 14 6.9 14 3Z" />
  </Svg>
)
