/** Browsers bring the focused field into view themselves. */
export { ScrollView as KeyboardScroll } from 'react-native'
