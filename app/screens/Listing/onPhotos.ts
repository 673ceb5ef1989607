import { materialTheme } from '../../components/ui/theme.ts'

const { COLORS } = materialTheme

/** So that it can be seen on any photo. */
export const onPhotos = { backgroundColor: COLORS.WHITE, boxShadow: `0px 1px 4px ${COLORS.SHADOW}` }
