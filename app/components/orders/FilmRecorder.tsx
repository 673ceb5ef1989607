import { use, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { now } from '../../device/clock'
import type { LocalFile } from '../../device/media/filePart'
import { FilmCamera } from '../../device/media/FilmCamera'
import { clockText } from '../../domain/time/clockText.ts'
import { t } from '../../i18n/t.ts'
import { useClock } from '../ui/hooks/useClock.ts'
import { Icon } from '../ui/Icon.tsx'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

const { COLORS } = materialTheme

interface Props {
  hasSound: boolean
  onFilm: (film: LocalFile) => void
  close: () => void
}

const longest = 60
/** The camera over the whole screen: it films while its button is held, for a minute at most. */
export const FilmRecorder = ({ hasSound, onFilm, close }: Props) => {
  const { top = 0, bottom = 0 } = use(SafeAreaInsetsContext) ?? {}
  const [isFront, setIsFront] = useState(true)
  const [isReady, setIsReady] = useState(false)
  const [begun, setBegun] = useState<number>()
  const left = useClock(time =>
    begun === undefined ? longest : Math.max(0, longest - Math.floor((time - begun) / 1000)),
  )
  if (left === 0) setBegun(undefined)

  return (
    <View style={styles.screen}>
      <FilmCamera
        isFront={isFront}
        hasSound={hasSound}
        isFilming={begun !== undefined}
        onReady={() => setIsReady(true)}
        onFilm={film => {
          setBegun(undefined)
          if (film) onFilm(film)
        }}
      />
      <View style={[styles.bar, { paddingTop: top + BASE }]}>
        <Tap aria-label={t('screen:form:Close')} style={styles.control} onPress={close}>
          <Icon family="AntDesign" name="close" size={23} color={COLORS.WHITE} />
        </Tap>
        <View role="timer" style={styles.time}>
          <View style={styles.dot} />
          <AppText size={28} color={COLORS.WHITE}>
            {clockText(left)}
          </AppText>
        </View>
        <Tap
          aria-label={t('screen:starVouch:TurnCamera')}
          disabled={begun !== undefined}
          style={styles.control}
          onPress={() => {
            setIsReady(false)
            setIsFront(!isFront)
          }}
        >
          <Icon family="Ionicons" name="camera-reverse-outline" size={30} color={COLORS.WHITE} />
        </Tap>
      </View>
      <View style={[styles.bottom, { paddingBottom: bottom + 2 * BASE }]}>
        <AppText color={COLORS.WHITE}>{t('screen:starVouch:HoldToRecord')}</AppText>
        <Tap
          aria-label={t('screen:starVouch:HoldToRecord')}
          disabled={!isReady}
          style={[styles.capture, !isReady && styles.waiting]}
          pressedStyle={styles.capture}
          onPressIn={() => setBegun(now())}
          onPressOut={() => setBegun(undefined)}
        >
          <View style={[styles.core, begun !== undefined && styles.filming]} />
        </Tap>
      </View>
    </View>
  )
}

const red = COLORS.ERROR
const centred = { alignItems: 'center', justifyContent: 'center' } as const
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-between', backgroundColor: COLORS.TRUE_BLACK },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: BASE / 2 },
  control: { ...centred, width: 48, height: 48 },
  time: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: red },
  bottom: { alignItems: 'center', gap: BASE },
  capture: { ...centred, width: 84, height: 84, borderRadius: 42, borderWidth: 5, borderColor: COLORS.WHITE },
  waiting: { opacity: 0.4 },
  core: { width: 64, height: 64, borderRadius: 32, backgroundColor: red },
  filming: { width: 34, height: 34, borderRadius: 8 },
})
