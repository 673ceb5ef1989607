import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import type { LocalFile } from '../../device/media/filePart'
import { LoopingFilm } from '../../device/media/Film'
import { askToFilm } from '../../device/media/FilmCamera'
import { t } from '../../i18n/t.ts'
import { Button } from '../ui/Button.tsx'
import { useSteady } from '../ui/hooks/useSteady.ts'
import { Overlay } from '../ui/sheets/Overlay.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { FilmRecorder } from './FilmRecorder.tsx'

const { COLORS } = materialTheme

interface Props {
  film?: LocalFile
  onFilm: (film?: LocalFile) => void
}

/** Where somebody films their plant, and sees what came of it. */
export const FilmStep = ({ film, onFilm }: Props) => {
  const [leave, setLeave] = useState<Awaited<ReturnType<typeof askToFilm>>>()
  const [isFilming, setIsFilming] = useState(false)
  useEffect(() => void askToFilm().then(setLeave), [])
  const close = () => setIsFilming(false)
  // The last film of a camera comes when that has gone: what was filmed until somebody closed it is not wanted.
  const take = useSteady((next: LocalFile) => {
    if (!isFilming) return
    onFilm(next)
    close()
  })
  return (
    <View style={styles.step}>
      <AppText bold size={16} role="heading">
        {t('screen:starVouch:VideoOptional')}
      </AppText>
      <AppText p>{t('screen:starVouch:ReviewFormVideoLabel')}</AppText>
      {leave?.canFilm === false ? (
        <AppText muted>{t('screen:user:NoCameraOrMic')}</AppText>
      ) : (
        <View style={styles.frame}>
          {film ? (
            <LoopingFilm key={film.uri} address={film.uri} />
          ) : (
            <Button
              clear
              color={COLORS.WHITE}
              disabled={!leave}
              icon={<AppText color={COLORS.ERROR}>●</AppText>}
              title={t('screen:starVouch:StartRecording')}
              onPress={() => setIsFilming(true)}
            />
          )}
        </View>
      )}
      {film && (
        <View style={styles.row}>
          <Button clear width={140} title={t('screen:starVouch:RetakeVideo')} onPress={() => setIsFilming(true)} />
          <Button clear width={140} title={t('screen:starVouch:RemoveVideo')} onPress={() => onFilm()} />
        </View>
      )}
      <Overlay aria-label={t('screen:starVouch:VideoOptional')} isOpen={isFilming} close={close}>
        {arrival => (
          <Animated.View style={[styles.camera, { opacity: arrival }]}>
            <FilmRecorder hasSound={leave?.hasSound ?? false} close={close} onFilm={take} />
          </Animated.View>
        )}
      </Overlay>
    </View>
  )
}

const styles = StyleSheet.create({
  step: { gap: BASE },
  row: { flexDirection: 'row', justifyContent: 'center', gap: BASE },
  frame: {
    alignSelf: 'center',
    width: 225,
    height: 400,
    borderRadius: 20,
    overflow: 'hidden',
    justifyContent: 'center',
    backgroundColor: COLORS.TRUE_BLACK,
  },
  camera: { flex: 1 },
})
