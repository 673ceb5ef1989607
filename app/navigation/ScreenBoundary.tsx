import { useIsFocused } from '@react-navigation/native'
import { Component, useEffect, useRef } from 'react'
import { LoadFailed } from '../components/ui/page/LoadFailed.tsx'
import type { StandIn } from '../components/ui/page/onDemand.tsx'
import { reportError } from '../device/monitoring/crash'

interface Props {
  /** Draws the notice as a page of this route. */
  standIn: StandIn
  children: React.ReactNode
}

/** What cannot be drawn costs its own page: the error is reported, and all other pages stay as they are. */
export class ScreenBoundary extends Component<Props, { isBroken: boolean }> {
  static getDerivedStateFromError = () => ({ isBroken: true })

  override state = { isBroken: false }

  override componentDidCatch(error: unknown) {
    reportError(error)
  }

  private drawAnew = () => this.setState({ isBroken: false })

  override render() {
    const { standIn, children } = this.props
    return this.state.isBroken ? standIn(<Broken drawAnew={this.drawAnew} />) : children
  }
}

/** A tab is never closed: whoever returns to its page finds it drawn anew. */
const Broken = ({ drawAnew }: { drawAnew: () => void }) => {
  const isFocused = useIsFocused()
  const wasLeft = useRef(false)
  useEffect(() => {
    if (isFocused && wasLeft.current) drawAnew()
    wasLeft.current = !isFocused
  }, [isFocused, drawAnew])

  return <LoadFailed isPage tryAgain={drawAnew} />
}
