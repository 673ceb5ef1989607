import { Dimensions, StyleSheet } from 'react-native'
import { BASE, materialTheme } from './theme.ts'

const { COLORS } = materialTheme
const { width, height } = Dimensions.get('window')

/** Spacing, shadows and sizes that screens combine by name. */
export const layoutStyles = StyleSheet.create({
  marginTop: { marginTop: 1.5 * BASE },
  margin: { marginHorizontal: 1.5 * BASE },

  minPadding: { paddingHorizontal: BASE / 2 },
  padding: { paddingHorizontal: BASE },
  paddingRight: { paddingRight: 1.5 * BASE },
  paddingLeft: { paddingLeft: 1.5 * BASE },
  paddingHeader: { paddingTop: 3 * BASE },

  block: { paddingVertical: BASE },
  minBlock: { paddingVertical: BASE / 2 },
  minBlockTop: { paddingTop: BASE / 2 },
  minBlockBottom: { paddingBottom: BASE / 2 },
  divider: { paddingVertical: BASE / 2 },
  blockTop: { paddingTop: BASE },
  blockBottom: { paddingBottom: BASE },
  blockBottomLarge: { paddingBottom: 2 * BASE },
  blockTopLarge: { paddingTop: 2 * BASE },
  dividerSpacing: { marginVertical: 10 },
  disclaimerContainer: { padding: BASE },

  underlineBlock: { paddingBottom: 2, borderBottomWidth: 1, borderBottomColor: COLORS.INFO },
  underlineBlockPrimary: { paddingBottom: 2, borderBottomWidth: 1, borderBottomColor: COLORS.TRUE_BLACK },
  underlineText: { textDecorationLine: 'underline' },

  shadow: { backgroundColor: COLORS.WHITE, boxShadow: `0px 1px 1.41px ${COLORS.SHADOW}` },
  whiteShadow: { boxShadow: `0px 1px 1.41px ${COLORS.SHEEN}` },
  primaryBackground: { backgroundColor: COLORS.PRIMARY },

  listingEditStepFooter: { width: '100%', backgroundColor: 'transparent', paddingBottom: 2 * BASE },
  sticky: { position: 'absolute', bottom: 2 * BASE },
  relative: { position: 'relative' },
  absolute: { position: 'absolute' },
  fullScreenWidth: { width },
  fullScreenHeight: { height },
  fullWidth: { width: '100%' },
  fullHeight: { height: '100%' },
})
