import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular'
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold'
import { FontDisplay, useFonts } from 'expo-font'

const fonts = {
  'Poppins-Regular': { uri: Poppins_400Regular, display: FontDisplay.SWAP },
  'Poppins-Bold': { uri: Poppins_700Bold, display: FontDisplay.SWAP },
}

/** A page draws with stand-ins and swaps the fonts in as they come. */
export function useFontsReady(): boolean {
  useFonts(fonts)
  return true
}
