import { StyleSheet, View } from 'react-native'
import { t } from '../../../i18n/t.ts'
import type { LiveShow } from '../../../store/live/shows.ts'
import { Button } from '../../ui/Button.tsx'
import { MaterialIcon } from '../../ui/MaterialIcon.tsx'
import { Tap } from '../../ui/Tap.tsx'
import { tellFailure } from '../../ui/tellFailure.ts'
import { materialTheme } from '../../ui/theme.ts'
import { cardButton } from './cardButton.ts'
import { ReplayFilms } from './ReplayFilms.tsx'
import { useOnlyPlaying } from './useOnlyPlaying.ts'

const { DARK_VEIL, ERROR, WHITE } = materialTheme.COLORS

interface Props {
  show: Pick<LiveShow, 'title' | 'liveReplayUrls'>
  /** Lies over the whole card, in place of a button. */
  light?: boolean
}

/** Plays what was recorded of a show, over the whole screen. */
export const LiveReplayPlayer = ({ show, light = false }: Props) =>
  // Lists use their rows again for other shows.
  show.liveReplayUrls.length > 0 ? <Player key={show.liveReplayUrls.join(' ')} show={show} light={light} /> : null

const Player = ({ show: { title = '', liveReplayUrls }, light }: Required<Props>) => {
  const { isPlaying, play, stop } = useOnlyPlaying()
  const end = (hasFailed = false) => {
    stop()
    if (hasFailed) tellFailure()
  }
  const label = `${t('screen:live:Play')} ${title}`.trim()
  return (
    <>
      <ReplayFilms addresses={liveReplayUrls} isPlaying={isPlaying} onEnd={end} />
      {light ? (
        <Tap aria-label={label} style={styles.over} onPress={play}>
          <View style={styles.sign}>
            <MaterialIcon name="play" size={38} color={WHITE} />
          </View>
        </Tap>
      ) : (
        <Button
          {...cardButton}
          aria-label={label}
          width={120}
          primaryColor={ERROR}
          icon={<MaterialIcon name="play" size={24} color={WHITE} />}
          title={t('screen:live:Play')}
          onPress={play}
        />
      )}
    </>
  )
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const

const styles = StyleSheet.create({
  over: { ...centred, position: 'absolute', inset: 0 },
  sign: {
    ...centred,
    width: 70,
    height: 70,
    borderWidth: 3,
    borderRadius: 35,
    borderColor: WHITE,
    backgroundColor: DARK_VEIL,
  },
})
