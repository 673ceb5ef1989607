import { useFonts } from '@expo-google-fonts/poppins/useFonts'
import type { Fonts } from './fonts.ts'

/** A page draws with stand-ins and swaps the fonts in as they come. */
export function useFontsReady(fonts: Fonts): boolean {
  useFonts(fonts)
  return true
}
