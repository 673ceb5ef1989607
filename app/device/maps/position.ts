import { Accuracy, getCurrentPositionAsync } from 'expo-location'
import { askPermission, permissionIsNotRequested } from '../permissions'

/** Nothing where the device cannot tell, or may not. */
export interface Position {
  readonly latitude?: number
  readonly longitude?: number
}

/** Asks for leave once and never again: without it the phone refuses by itself. */
export async function getGeolocationCurrentPosition(): Promise<Position> {
  if (await permissionIsNotRequested('location')) await askPermission('location')
  return getCurrentPositionAsync({ accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: false }).then(
    ({ coords }) => coords,
    () => ({}),
  )
}
