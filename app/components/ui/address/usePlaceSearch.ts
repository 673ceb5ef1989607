import { useRef, useState } from 'react'
import { findPlaces, type PlaceSuggestion } from '../../../device/maps/maps'
import { getDefaultLang } from '../../../i18n/t.ts'

/**
 * Places for what is typed, asked for when the typing pauses; null when nobody answers, undefined while there is nothing
 * to look for. An answer to an older text is dropped.
 */
export function usePlaceSearch() {
  const [found, setFound] = useState<readonly PlaceSuggestion[] | null>()
  const turn = useRef(0)

  const search = (typed: string) => {
    const mine = ++turn.current
    if (typed.trim().length < 2) return setFound(undefined)
    setTimeout(async () => {
      if (mine !== turn.current) return
      const places = await findPlaces(typed, getDefaultLang()).catch(() => null)
      if (mine === turn.current) setFound(places)
    }, 200)
  }
  return { found, search }
}
