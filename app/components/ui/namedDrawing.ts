import { isAndroid } from '../../device/platform'

/** Has a drawing read out by its name. Only iPhones ask for `accessible`: on Android it would be a second stop within a button. */
export const namedDrawing = (name: string) => ({ role: 'img', 'aria-label': name, accessible: !isAndroid }) as const
