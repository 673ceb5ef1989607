import { useState } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Icon } from '../ui/Icon.tsx'
import { Meanwhile, onDemand } from '../ui/page/onDemand.tsx'
import { Tap } from '../ui/Tap.tsx'
import { tellFailure } from '../ui/tellFailure.ts'
import { materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

const Film = onDemand(async () => (await import('../../device/media/Film')).Film)
const nothing = () => null

interface Props {
  address: string
  /** Of the play sign. */
  size: number
  style: ViewStyle
}

/** A still that plays over the whole screen. */
export const ReviewFilm = ({ address, size, style }: Props) => {
  const [isPlaying, setIsPlaying] = useState(false)
  const end = (hasFailed = false) => {
    setIsPlaying(false)
    if (hasFailed) tellFailure()
  }
  return (
    <View style={style}>
      <Meanwhile value={nothing}>
        <Film address={address} isPlaying={isPlaying} onEnd={end} />
      </Meanwhile>
      <Tap aria-label={t('screen:reviews:PlayFilm')} style={styles.play} onPress={() => setIsPlaying(true)}>
        <View style={[styles.sign, { width: size, height: size, borderRadius: size / 2 }]}>
          <Icon family="Ionicons" name="play" size={size / 2} color={COLORS.WHITE} />
        </View>
      </Tap>
    </View>
  )
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const

const styles = StyleSheet.create({
  play: { ...centred, position: 'absolute', inset: 0 },
  sign: { ...centred, backgroundColor: COLORS.DARK_VEIL },
})
