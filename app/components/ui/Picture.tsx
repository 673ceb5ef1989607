// oxlint-disable-next-line no-restricted-imports -- the one place that has it
import { Image, type ImageProps } from 'expo-image'
import { useEffect, useState } from 'react'
import { retryLater } from '../../device/lifecycle/retryLater'
import { isAndroid } from '../../device/platform'

interface Props extends Omit<ImageProps, 'source' | 'accessible' | 'accessibilityLabel'> {
  /** An address, or a picture that comes with the app. */
  source?: string | number
  /** What blind people hear. Without it the picture is decorative, as beside words that say the same. */
  alt?: string
}

interface Loss {
  source: Props['source']
  /** How often it was asked for again. */
  retries: number
  isAsking: boolean
}

/** A picture of any kind. One that is lost on the way comes by itself later. */
export const Picture = ({ source, alt = '', onError, ...image }: Props) => {
  const [loss, setLoss] = useState<Loss>()
  // Lists use their rows again: what is lost is the address, not the row.
  if (loss && loss.source !== source) setLoss(undefined)
  const retries = loss?.retries ?? 0
  const isAddress = typeof source === 'string'
  return (
    <>
      <Image
        {...image}
        key={isAddress ? 0 : retries}
        // What follows # is not sent, but makes a new request; what was shown before stays meanwhile.
        source={isAddress && retries ? `${source}#${retries}` : source}
        // Only iPhones ask for it. On Android it would be a second stop within a button.
        accessible={!isAndroid && alt !== ''}
        accessibilityLabel={alt}
        onError={event => {
          setLoss({ source, retries, isAsking: false })
          onError?.(event)
        }}
      />
      {loss && !loss.isAsking && <Retry loss={loss} ask={setLoss} />}
    </>
  )
}

/** In milliseconds. Later tries wait for the app or its connection to come back. */
const pauses = [2000, 8000]
const rarely = 3_600_000

/** Only a lost picture has a timer. */
const Retry = ({ loss, ask }: { loss: Loss; ask: (loss: Loss) => void }) => {
  useEffect(
    () => retryLater(pauses[loss.retries] ?? rarely, () => ask({ ...loss, retries: loss.retries + 1, isAsking: true })),
    [loss, ask],
  )
  return null
}
