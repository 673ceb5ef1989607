import { Poppins_400Regular } from '@expo-google-fonts/poppins/400Regular'
import { Poppins_400Regular_Italic } from '@expo-google-fonts/poppins/400Regular_Italic'
import { Poppins_600SemiBold } from '@expo-google-fonts/poppins/600SemiBold'
import { Poppins_700Bold } from '@expo-google-fonts/poppins/700Bold'
import { useFonts } from 'expo-font'

/** An iPhone does not slant a font by itself, so the plain family brings the face for it. */
const families = [
  {
    fontFamily: 'Poppins-Regular',
    fontDefinitions: [
      { path: Poppins_400Regular, weight: 400 },
      { path: Poppins_400Regular_Italic, weight: 400, style: 'italic' as const },
    ],
  },
  { fontFamily: 'Poppins-SemiBold', fontDefinitions: [{ path: Poppins_600SemiBold }] },
  { fontFamily: 'Poppins-Bold', fontDefinitions: [{ path: Poppins_700Bold }] },
]

/** Whether texts may be drawn: phones never redraw a text whose font comes late. Without them the system's font serves. */
export function useFontsReady(): boolean {
  const [areLoaded, error] = useFonts(families)
  return areLoaded || error !== null
}

/** Phones have them all from the start. */
export const fetchLaterFonts = () => {}
