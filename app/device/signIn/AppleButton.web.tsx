import { Pressable, StyleSheet, Text } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { typeface } from '../appearance/typeface'
import type { AppleButtonProps } from './AppleButton.tsx'

/** Stands in for the system's button, so that a browser can try what an iPhone does. */
export const AppleButton = ({ onPress, height }: AppleButtonProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.button, { minHeight: height, borderRadius: height / 2 }, pressed && styles.pressed]}
  >
    <Svg width={17} height={20} viewBox="0 0 17 20">
      <Path fill="white" d="M8.4 4.6C8.3 2.3 9.9 0.5 12.1 0.2C12.3 2.5 10.6 4.4 8.4 4.6Z" />
      <Path
        fill="white"
        d="M8.6 6C9.5 6 10.6 5.2 12.1 5.2C13.7 5.2 15 5.9 15.8 7.1C12.8 8.9 13.3 13 16.4 14.2C15.5 16.7 13.7 19.5 12.1 19.5C10.9 19.5 10.3 18.8 8.8 18.8C7.3 18.8 6.7 19.5 5.5 19.5C3.2 19.5 0.5 15.2 0.5 11.3C0.5 7.6 2.8 5.3 5.3 5.3C6.7 5.3 7.8 6 8.6 6Z"
      />
    </Svg>
    <Text style={styles.title}>Continue with Apple</Text>
  </Pressable>
)

const styles = StyleSheet.create({
  button: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: 'black',
  },
  pressed: { opacity: 0.6 },
  title: { flexShrink: 1, fontFamily: typeface('Poppins-Bold'), fontSize: 15, color: 'white' },
})
