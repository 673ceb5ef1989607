/*
 * Draws a picture with optional words over its lower part and passes taps on to the link handler.
 * The picture lies behind everything, any children come next, and the shaded words are drawn last.
 * The caller brings the logging, the way to open a page and the measures.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Picture } from '../../components/ui/Picture.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { coverUrl } from '../../domain/cover.ts'
import { handleLinkAction } from '../../navigation/links.ts'
import { settings } from '../../settings.ts'
import type { FeedCard } from '../../store/app.ts'

const { COLORS } = materialTheme

interface Props {
  /**
   * Any field may be missing: without a cover the picture from the settings is used, and without a
   * link the card counts as an image.
   */
  card: Partial<FeedCard>
  /** Stands on the picture. */
  text?: string
  /** Tells how often editorial cards are tapped. */
  log: () => void
  openPage: (url: string) => void
  style: StyleProp<ViewStyle>
  textStyle?: ViewStyle
  children?: React.ReactNode
}

/** A picture of the editors. Most lead somewhere. */
export const EditorialCard = ({ card, text, log, openPage, style, textStyle, children }: Props) => {
  const { title, cover, link, isExternalLink } = card
  // The tap is logged before the link is followed, and also where there is no link. Nothing waits
  // for the handler to finish.
  const press = () => {
    log()
    void handleLinkAction(link, Boolean(isExternalLink), openPage)
  }
  // A card without a link is announced as an image, is skipped by keyboard focus and gets an empty
  // pressed style. The label falls back from the text to the title, and an empty one is left out.
  return (
    <Tap
      {...(link ? { role: 'link' } : { role: 'img', focusable: false, pressedStyle: styles.still })}
      aria-label={text || title || undefined}
      style={[styles.card, style]}
      onPress={press}
    >
      <Picture source={coverUrl(cover) ?? settings.coverPictureUrl} contentFit="cover" style={styles.picture} />
      {children}
      {text && (
        <LinearGradient colors={['transparent', COLORS.DARK_VEIL, COLORS.DARK_VEIL]} style={styles.shade}>
          <AppText bold size={18} color={COLORS.WHITE} numberOfLines={4} style={textStyle}>
            {text}
          </AppText>
        </LinearGradient>
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  card: { minHeight: 200, justifyContent: 'flex-end', backgroundColor: COLORS.GREY },
  picture: { position: 'absolute', inset: 0 },
  still: {},
  // White words must be readable on the whitest photo: the shade begins well above them.
  shade: { paddingTop: 50, paddingBottom: 10, paddingHorizontal: 10 },
})
