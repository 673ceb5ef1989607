import { useIsFocused, useNavigation } from '@react-navigation/native'
import { createContext, use, useEffect, useEffectEvent, useId, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isAsking } from '../../../device/alert'
import { useBackWithin } from '../../../device/input/backButton'
import { KeyboardBar } from '../../../device/input/KeyboardBar'
import { useKeptFocus } from '../../../device/input/layers'
import { whileInFront } from '../../../device/lifecycle/inFront'
import { t } from '../../../i18n/t.ts'
import { sinceTap } from '../lastTap.ts'
import { materialTheme } from '../theme.ts'

const { COLORS } = materialTheme

interface Opened {
  readonly id: string
  /** Leaves what lies beneath usable. */
  readonly isBeside: boolean
  /** It has closed, and is still on its way out. */
  readonly isLeaving: boolean
  readonly close: () => void
}
interface Stage {
  /** The sheets that are there, the topmost last. */
  readonly opened: readonly Opened[]
  readonly change: (next: (opened: readonly Opened[]) => readonly Opened[]) => void
  /** Who is in the middle of something: typing a line, sliding a button. */
  readonly busy: Set<string>
}
const StageContext = createContext<Stage>({
  opened: [],
  change: () => {
    throw new Error('A ScreenSheet opens in a SheetStage.')
  },
  busy: new Set(),
})

interface StageProps {
  /** What scrolls in the screen has one of its own. */
  hasNoKeyboardBar?: boolean
  children: React.ReactNode
}

/** A screen with sheets that lie in it, several at once, so that pages can open above them. */
export const SheetStage = ({ hasNoKeyboardBar = false, children }: StageProps) => {
  const [opened, change] = useState<readonly Opened[]>([])
  const [busy] = useState(() => new Set<string>())
  const isFocused = useIsFocused()
  const stage = useMemo(() => ({ opened, change, busy }), [opened, busy])
  useFirmPage(opened.some(({ isBeside }) => !isBeside))
  return (
    <StageContext value={stage}>
      <View style={styles.stage}>{children}</View>
      {isFocused && !hasNoKeyboardBar && (
        <KeyboardBar text={t('screen:form:Close')} color={COLORS.PRIMARY} background={COLORS.WHITE} />
      )}
      {/* Here in the order in which they opened, also when the screen is in front again. */}
      {opened.map(
        ({ id, isBeside, isLeaving, close }) => !isBeside && !isLeaving && <WayBack key={id} close={close} />,
      )}
    </StageContext>
  )
}

/** An iPhone's page is pulled away by its top, where tall sheets have theirs: whoever pulls at one means that alone. */
function useFirmPage(isCovered: boolean) {
  const navigation = useNavigation()
  useEffect(() => {
    if (!isCovered) return
    navigation.setOptions({ gestureResponseDistance: 0 })
    return () => navigation.setOptions({ gestureResponseDistance: undefined })
  }, [navigation, isCovered])
}

const WayBack = ({ close }: Pick<Opened, 'close'>) => {
  useBackWithin(true, close)
  return null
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
  return <View {...reach} {...rest} ref={layer} aria-hidden={isCovered} style={[styles.stage, style]} />
}

interface Sheet extends Pick<Opened, 'isBeside' | 'close'> {
  isOpen: boolean
  /** Also while it is on its way out. */
  isThere: boolean
}
/** Where a sheet lies among the others: the one that opened last on top. */
export function usePlaceOnStage({ isOpen, isThere, isBeside, close }: Sheet) {
  const id = useId()
  const { opened, change } = use(StageContext)
  const latest = useRef(close)
  useLayoutEffect(() => {
    latest.current = close
  })
  useLayoutEffect(() => {
    if (isThere) return () => change(all => all.filter(sheet => sheet.id !== id))
  }, [isThere, change, id])
  useLayoutEffect(() => {
    if (!isOpen) return
    const sheet = { id, isBeside, isLeaving: false, close: () => latest.current() }
    change(all => [...all.filter(other => other.id !== id), sheet])
    return () => change(all => all.map(other => (other.id === id ? { ...other, isLeaving: true } : other)))
  }, [isOpen, isBeside, change, id])
  const place = opened.findIndex(sheet => sheet.id === id)
  return { place, isCovered: place >= 0 && opened.slice(place + 1).some(above => !above.isBeside) }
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
/** Whoever has just tapped may do so again, and means what lies there now. */
const pause = 2 * moment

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
        if (busy.size > 0 || isAsking() || sinceTap() < pause) return
        clearInterval(timer)
        run()
      }, moment)
      return () => clearInterval(timer)
    })
  }, [isDue, isFocused, isFree, busy])
}

const styles = StyleSheet.create({ stage: { flex: 1 } })
