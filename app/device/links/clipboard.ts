import { setStringAsync } from 'expo-clipboard'

/** Puts a text where it can be pasted from. */
export const copy = (text: string) => setStringAsync(text)
