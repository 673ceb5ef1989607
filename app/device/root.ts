import type { ComponentType } from 'react'
import { AppRegistry } from 'react-native'

/** The phone's shell starts the component of this name. */
export const registerRoot = (name: string, Root: ComponentType) => {
  AppRegistry.registerComponent(name, () => Root)
}
