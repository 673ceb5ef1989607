/*
 * Shows a pulsing logo as a sign of loading, unseen for the first 200 milliseconds. It is laid out
 * from the start at opacity 0, so nothing around it moves when it appears.
 */
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Pulse } from '../../../device/appearance/Pulse'
import { t } from '../../../i18n/t.ts'
import { AppLogo } from '../pictures/AppLogo.tsx'

interface Props {
  small?: boolean
  /** Shows the logo without its pulse. */
  noEffect?: boolean
}

/** What is there at once needs no loader: it appears after a moment. */
export const LogoLoader = ({ small = false, noEffect = false }: Props) => {
  const [isLong, setIsLong] = useState(false)
  // Runs once for each mounting. Where loading ends sooner, the cleanup stops the timer, and the
  // logo was never seen.
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), 200)
    return () => clearTimeout(timer)
  }, [])
  return (
    <Pulse
      kind="grow"
      duration={500}
      still={noEffect}
      style={[styles.loader, !isLong && styles.unseen]}
      role="progressbar"
      aria-label={t('screen:listing:Loading')}
    >
      <AppLogo width={small ? 108 : 245} height={small ? 74 : 168} />
    </Pulse>
  )
}

/**
 * `unseen` comes after `loader` in the style list and changes nothing but the opacity.
 */
const styles = StyleSheet.create({ loader: { marginTop: 15, alignSelf: 'center' }, unseen: { opacity: 0 } })
