import { useFonts } from '@expo-google-fonts/poppins/useFonts'

export type Fonts = Parameters<typeof useFonts>[0]

/** Whether texts may be drawn: phones never redraw a text whose font comes late. Without them the system's font serves. */
export function useFontsReady(fonts: Fonts): boolean {
  const [areLoaded, error] = useFonts(fonts)
  return areLoaded || error !== null
}
