import { expo } from '../../app.json'

export const appName: string = expo.name
/** The version that the stores know, since the phone projects are made from the same file. */
export const appVersion: string = expo.version
