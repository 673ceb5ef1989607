import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Meanwhile, onDemand } from '../../ui/page/onDemand.tsx'

const Film = onDemand(async () => (await import('../../../device/media/Film')).Film)
const nothing = () => null

interface Props {
  addresses: readonly string[]
  isPlaying: boolean
  onEnd: (hasFailed?: boolean) => void
}

/** One film after the other, over and over. It is there from the first time on, and so goes on where it was left. */
export const ReplayFilms = ({ addresses, isPlaying, onEnd }: Props) => {
  const [isOpened, setIsOpened] = useState(isPlaying)
  if (isPlaying && !isOpened) setIsOpened(true)
  const place = useRef(0)
  const next = () => {
    place.current = (place.current + 1) % addresses.length
    return addresses[place.current]
  }
  if (!isOpened) return null
  return (
    <View aria-hidden style={styles.hidden}>
      <Meanwhile value={nothing}>
        <Film address={addresses[0]!} isPlaying={isPlaying} onEnd={onEnd} onOver={next} />
      </Meanwhile>
    </View>
  )
}

const styles = StyleSheet.create({ hidden: { position: 'absolute', width: 1, height: 1, overflow: 'hidden' } })
