import { kitColors, materialTheme } from '../../components/ui/theme.ts'

/** So that it can be seen on any photo. */
export const onPhotos = { backgroundColor: kitColors.WHITE, boxShadow: `0px 1px 4px ${materialTheme.COLORS.SHADOW}` }
