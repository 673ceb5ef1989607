import Svg, { Path, type SvgProps } from 'react-native-svg'

export const mapPinSize = 41

/** Its tip is the middle of the lower edge. */
export const MapPin = (props: SvgProps) => (
  <Svg width={mapPinSize} height={mapPinSize} viewBox="0 0 41 41" {...props}>
    <Path fill="#0083D1" d="M20.5 41C16 33.5 6.5 25.5 6.5 14.5A14 14 0 0 1 34.5 14.5C34.5 25.5 25 33.5 20.5 41Z" />
    <Path fill="#fff" d="M20.5 23.5C12.5 18.5 13.5 10 20.5 5.5C27.5 10 28.5 18.5 20.5 23.5Z" />
    <Path stroke="#0083D1" strokeWidth={1.5} strokeLinecap="round" d="M20.5 24V12" />
  </Svg>
)
