import { StyleSheet, View } from 'react-native'
import { FieldScope } from '../components/ui/form/wrongFields.tsx'
import { Header } from '../components/ui/page/Header.tsx'
import { LogoLoader } from '../components/ui/page/LogoLoader.tsx'
import { Meanwhile, type StandIn } from '../components/ui/page/onDemand.tsx'
import { materialTheme } from '../components/ui/theme.ts'
import { t } from '../i18n/t.ts'
import { PlannedScreen } from '../screens/Planned/PlannedScreen.tsx'
import { useSelector } from '../store/hooks.ts'
import { selectCurrentUserIsSignedIn } from '../store/users/currentUserSelectors.ts'
import { BelowTop } from './BelowTop.tsx'
import { ScreenBoundary } from './ScreenBoundary.tsx'
import type { Row, Screen } from './table.ts'

const centred: StandIn = failure => <View style={styles.centred}>{failure ?? <LogoLoader small />}</View>

/**
 * The screen of a route with its header: the one for whoever is signed in, or what stands in for it.
 * Whatever is not the screen itself gets `wayBack`, as it has none of its own.
 */
export const routeOf = (row: Row, wayBack: Row['header']): Screen => {
  const isPlanned = 'planned' in row
  const withWayBack: StandIn = failure => (
    <View style={failure ? styles.notice : styles.fill}>
      {wayBack && <Header back isModal={wayBack === 'close'} />}
      {centred(failure)}
    </View>
  )
  const Inner = isPlanned ? () => <PlannedScreen name={row.planned} /> : row.screen

  return function Route(props) {
    const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
    const Shown = isSignedIn ? Inner : (row.signedOut ?? Inner)
    const header = isPlanned || Shown !== Inner ? wayBack : row.header
    const title = row.title && t(row.title)
    const standIn = header ? centred : withWayBack

    const page = (
      <>
        {header && <Header back isModal={header === 'close'} title={title} />}
        <ScreenBoundary standIn={standIn}>
          <Meanwhile value={standIn}>
            <FieldScope>
              {header ? (
                <BelowTop>
                  <Shown {...props} />
                </BelowTop>
              ) : (
                <Shown {...props} />
              )}
            </FieldScope>
          </Meanwhile>
        </ScreenBoundary>
      </>
    )
    return Shown !== Inner && row.black ? <View style={styles.notice}>{page}</View> : page
  }
}

const styles = StyleSheet.create({
  centred: { flex: 1, justifyContent: 'center' },
  fill: { flex: 1 },
  // Its words are dark, whatever the screen is.
  notice: { flex: 1, backgroundColor: materialTheme.COLORS.WHITE },
})
