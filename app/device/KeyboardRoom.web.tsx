/** Browsers let the page be moved while their keyboard is open. */
export { View as KeyboardRoom } from 'react-native'
