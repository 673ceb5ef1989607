import { type ComponentRef, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import { reachOf, Tap } from '../Tap.tsx'
import { lineHeightOf, materialTheme, textSizes } from '../theme.ts'
import { AppText } from './AppText.tsx'

const { COLORS, SIZES } = materialTheme
const shortest = 3

interface Props {
  text?: string
  center?: boolean
}

/** Three lines of a text, and the rest on demand. */
export const ReadMoreText = ({ text, center }: Props) => {
  const words = text?.trim()
  const [isOpen, setIsOpen] = useState(false)
  const [width, setWidth] = useState(0)
  const block = useRef<ComponentRef<typeof View>>(null)

  const scale = Math.min(useWindowDimensions().fontScale, SIZES.MAX_FONT_SIZE_MULTIPLIER)
  const form = `${width} ${scale} ${words}`
  const [measured, setMeasured] = useState({ form: '', isLong: false })
  const isMeasured = measured.form === form
  // The whole text is laid out once and cut before anybody sees it, so that nothing below it moves.
  useLayoutEffect(() => {
    if (isMeasured || !block.current) return
    const lines = block.current.offsetHeight / (lineHeightOf(textSizes.p) * scale)
    setMeasured({ form, isLong: lines > shortest + 0.5 })
  }, [form, isMeasured, scale])

  if (!words) return null
  return (
    <View onLayout={({ nativeEvent: { layout } }) => setWidth(Math.round(layout.width))}>
      <View ref={block}>
        <AppText p center={center} numberOfLines={isMeasured && !isOpen ? shortest : undefined}>
          {words}
        </AppText>
      </View>
      {measured.isLong && (
        <Tap
          aria-expanded={isOpen}
          reach={reachOf(30)}
          style={[styles.more, center && styles.centred]}
          onPress={() => setIsOpen(!isOpen)}
        >
          <AppText underline size={13} color={COLORS.PRIMARY}>
            {t(isOpen ? 'screen:form:ReadLess' : 'screen:form:ReadMore')}
          </AppText>
        </Tap>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-start', minHeight: 30, justifyContent: 'center' },
  centred: { alignSelf: 'center' },
})
