import { openUrl } from '../links/openUrl.ts'
import { isAndroid } from '../platform'

/** Opens the phone's own map at a place. */
export const showWay = (name: string, latitude: number, longitude: number) =>
  openUrl(
    isAndroid
      ? `geo:0,0?q=${latitude},${longitude}(${encodeURIComponent(name)})`
      : `maps:0,0?q=${encodeURIComponent(name)}@${latitude},${longitude}`,
  )
