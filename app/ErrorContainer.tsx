import { Component } from 'react'
import { StyleSheet, View, type ViewProps } from 'react-native'
import { showAlert } from './device/alert'
import { restartApp } from './device/lifecycle/restart'
import { reportError } from './device/monitoring/crash'
import { onUncaughtError } from './device/monitoring/uncaught'
import { redact } from './domain/redact.ts'
import { t } from './i18n/t.ts'

/** Anything can be thrown; what says nothing leaves the alert with its title. */
const messageOf = (error: unknown): string | undefined =>
  typeof error === 'string' ? error : (error as { message?: string } | null | undefined)?.message

/** Takes what no code caught, from scripts and from drawing: it is reported, and a fatal error offers a fresh start. */
export class ErrorContainer extends Component<ViewProps, { isBroken: boolean }> {
  static getDerivedStateFromError = () => ({ isBroken: true })

  override state = { isBroken: false }
  private alertShown = false
  private stop?: () => void

  override componentDidMount() {
    this.stop = onUncaughtError(this.handle)
  }

  override componentWillUnmount() {
    this.stop?.()
  }

  override componentDidCatch(error: unknown) {
    this.handle(error, true)
  }

  private handle = (error: unknown, isFatal = false) => {
    reportError(error)
    if (!isFatal || this.alertShown) return
    this.alertShown = true
    console.error('ErrorContainer', redact(error))
    showAlert({
      title: t('screen:form:AppErrorTitle'),
      message: messageOf(error),
      buttons: [{ text: t('screen:form:RestartAppCTA'), onPress: restartApp }],
    })
  }

  override render() {
    const { children, style, ...rest } = this.props
    return (
      <View {...rest} style={[styles.fill, style]}>
        {!this.state.isBroken && children}
      </View>
    )
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
