import { useIsFocused } from '@react-navigation/native'
import { createContext, use, useEffect, useEffectEvent, useId, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isAsking } from '../../../device/alert'
import { useKeptFocus } from '../../../device/input/layers'
import { whileInFront } from '../../../device/lifecycle/inFront'

interface Opened {
  readonly id: string
  /** Leaves what lies beneath usable. */
  readonly isBeside: boolean
}
interface Stage {
  /** The sheets that are open, the topmost last. */
  readonly opened: readonly Opened[]
  readonly come: (sheet: Opened) => () => void
  /** Who is in the middle of something: typing a line, sliding a button. */
  readonly busy: Set<string>
}
const StageContext = createContext<Stage>({ opened: [], come: () => () => {}, busy: new Set() })

/** A screen with sheets that lie in it, several at once, so that pages can open above them. */
export const SheetStage = ({ children }: { children: React.ReactNode }) => {
  const [opened, setOpened] = useState<readonly Opened[]>([])
  const [{ come, busy }] = useState(() => ({
    busy: new Set<string>(),
    come(sheet: Opened) {
      setOpened(all => [...all, sheet])
      return () => setOpened(all => all.filter(({ id }) => id !== sheet.id))
    },
  }))
  return (
    <StageContext value={{ opened, come, busy }}>
      <View style={styles.stage}>{children}</View>
    </StageContext>
  )
}

/** What the screen shows itself: out of reach for screen readers and keyboards while a sheet covers it. */
export const BelowSheets = ({ children }: { children: React.ReactNode }) => {
  const isCovered = use(StageContext).opened.some(({ isBeside }) => !isBeside)
  return <Reach isCovered={isCovered}>{children}</Reach>
}

interface ReachProps extends React.ComponentProps<typeof View> {
  isCovered: boolean
}
/** Goes out of reach while something covers it, and keeps the place of whoever uses the keyboard. */
export const Reach = ({ isCovered, style, ...rest }: ReachProps) => {
  const layer = useKeptFocus(!isCovered)
  const reach = { inert: isCovered }
  return (
    <View
      {...reach}
      {...rest}
      ref={layer}
      accessibilityElementsHidden={isCovered}
      importantForAccessibility={isCovered ? 'no-hide-descendants' : 'auto'}
      style={[styles.stage, style]}
    />
  )
}

/** Where an open sheet lies among the others. */
export function usePlaceOnStage(isOpen: boolean, isBeside: boolean) {
  const id = useId()
  const { opened, come } = use(StageContext)
  useLayoutEffect(() => (isOpen ? come({ id, isBeside }) : undefined), [isOpen, come, id, isBeside])
  const place = opened.findIndex(sheet => sheet.id === id)
  const isCovered = place >= 0 && opened.slice(place + 1).some(above => !above.isBeside)
  return { place: place < 0 ? opened.length : place, isCovered }
}

/** Holds back whatever would open by itself. */
export function useBusy(isBusy: boolean) {
  const id = useId()
  const { busy } = use(StageContext)
  useEffect(() => {
    if (!isBusy) return
    busy.add(id)
    return () => void busy.delete(id)
  }, [isBusy, busy, id])
}

const moment = 500

/** Opens a sheet that nobody asked for, once they are not in the middle of something else. */
export function useOpenWhenIdle(isDue: boolean, open: () => void) {
  const isFocused = useIsFocused()
  const { opened, busy } = use(StageContext)
  const isFree = !opened.some(({ isBeside }) => !isBeside)
  const run = useEffectEvent(open)
  useEffect(() => {
    if (!isDue || !isFocused || !isFree) return
    return whileInFront(() => {
      const timer = setInterval(() => {
        if (busy.size > 0 || isAsking()) return
        clearInterval(timer)
        run()
      }, moment)
      return () => clearInterval(timer)
    })
  }, [isDue, isFocused, isFree, busy])
}

const styles = StyleSheet.create({ stage: { flex: 1 } })
