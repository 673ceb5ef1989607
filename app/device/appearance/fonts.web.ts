import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular'
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold'
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold'
import { FontDisplay, loadAsync, useFonts } from 'expo-font'

const swapped = (uri: number) => ({ uri, display: FontDisplay.SWAP })
const fonts = { 'Poppins-Regular': swapped(Poppins_400Regular), 'Poppins-Bold': swapped(Poppins_700Bold) }

/** A page draws with stand-ins and swaps the fonts in as they come. */
export function useFontsReady(): boolean {
  useFonts(fonts)
  return true
}

/** For once the page can be used: no first screen needs it. */
export const fetchLaterFonts = () =>
  void loadAsync({ 'Poppins-SemiBold': swapped(Poppins_600SemiBold) }).catch(() => {
    // Its stand-in serves.
  })
