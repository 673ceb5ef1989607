/*
 * Turns the browser's geolocation callbacks into a promise, which gives an empty position on
 * refusal or failure.
 */
import type { Position } from './position.ts'

export const getGeolocationCurrentPosition = () =>
  new Promise<Position>(tell => {
    const { geolocation } = navigator
    if (!geolocation) return tell({})
    geolocation.getCurrentPosition(
      ({ coords }) => tell(coords),
      () => tell({}),
      { maximumAge: 60_000 },
    )
  })
