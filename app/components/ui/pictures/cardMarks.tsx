import { Circle, Path, Rect, Text } from 'react-native-svg'
import { fontBold } from '../theme.ts'

const ground = <Rect x={0.5} y={0.5} width={39} height={22} rx={3} fill="#ffffff" stroke="#d5d8dc" />

/** The marks of the kinds of cards, each 40 by 23. */
export const cardMarks = {
  visa: (
    <>
      {ground}
      <Path
        d="M9 7L11.5 16L16 7M19.5 7L17.8 16M27 8C24 6.2 21 8 23 10.5C25.2 12.4 24.8 16.6 20.8 15.2M26.5 16L31.5 7L33.2 16M28.2 13.2H32.6"
        fill="none"
        stroke="#1434cb"
        strokeWidth={2}
        strokeLinejoin="round"
      />
    </>
  ),
  mastercard: (
    <>
      {ground}
      <Circle cx={15.5} cy={11.5} r={7.5} fill="#eb001b" />
      <Circle cx={24.5} cy={11.5} r={7.5} fill="#f79e1b" />
      <Path d="M20 5.5A7.5 7.5 0 0 1 20 17.5A7.5 7.5 0 0 1 20 5.5Z" fill="#ff5f00" />
    </>
  ),
  discover: (
    <>
      {ground}
      <Path d="M16 22.5C26 21 34 17.5 39.5 13V19.5A3 3 0 0 1 36.5 22.5Z" fill="#f47216" />
      <Text x={20} y={13} textAnchor="middle" fontFamily={fontBold} fontSize={6.4} fill="#231f20">
        DISCOVER
      </Text>
    </>
  ),
  diners: (
    <>
      {ground}
      <Circle cx={20} cy={11.5} r={8.5} fill="#0079be" />
      <Path d="M18.3 6.2A5.6 5.6 0 0 0 18.3 16.8ZM21.7 6.2A5.6 5.6 0 0 1 21.7 16.8Z" fill="#ffffff" />
    </>
  ),
  jcb: (
    <>
      {ground}
      {(
        [
          ['J', '#0e4c96', 8],
          ['C', '#bb1020', 16.2],
          ['B', '#2f8a37', 24.4],
        ] as const
      ).map(([letter, fill, x]) => [
        <Rect key={letter} x={x} y={3.5} width={7.4} height={16} rx={2.5} fill={fill} />,
        <Text
          key={`${letter}2`}
          x={x + 3.7}
          y={14.5}
          textAnchor="middle"
          fontFamily={fontBold}
          fontSize={7.5}
          fill="#ffffff"
        >
          {letter}
        </Text>,
      ])}
    </>
  ),
}
export type CardBrand = keyof typeof cardMarks
