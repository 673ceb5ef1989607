import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { useErrorInView } from '../../components/ui/form/useErrorInView.ts'
import { LogoLoader } from '../../components/ui/page/LogoLoader.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import type { KeyboardScroll } from '../../device/input/KeyboardScroll'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import type { StoredError } from '../../store/reducer.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { UpdateSuccessBanner } from './UpdateSuccessBanner.tsx'

interface Props {
  title: string
  /** The fields. */
  children: React.ReactNode
  save: { readonly isLoading: boolean; readonly isSaved: boolean; readonly error: StoredError | null }
  canSave: boolean
  onSave: () => void
  /** Stands below the button. */
  more?: React.ReactNode
  /** Closes the keyboard where its return key begins a new line. */
  bar?: React.ComponentProps<typeof KeyboardScroll>['bar']
}

/** The page that the account forms share. */
export const AccountForm = ({ title, bar, ...form }: Props) => {
  const isKnown = useSelector(state => Boolean(selectMyUser(state).id))
  const scroll = useErrorInView(form.save.error)

  return (
    <ScreenFrame back isModal scroll={{ ref: scroll, bar }}>
      <HighlightedTitle>{title}</HighlightedTitle>
      {isKnown ? (
        <Body {...form} />
      ) : (
        <NoRecordYet
          loading={
            <View style={styles.loading}>
              <LogoLoader small />
            </View>
          }
        />
      )}
    </ScreenFrame>
  )
}

const Body = ({ children, save, canSave, onSave, more }: Omit<Props, 'title' | 'bar'>) => (
  <>
    <View style={styles.fields}>{children}</View>
    {save.isSaved && <UpdateSuccessBanner />}
    {save.error && <ErrorBanner icon={<WarningIcon />} text={t('screen:form:Error')} />}
    <Button
      title={t('screen:form:Save')}
      disabled={!canSave}
      loading={save.isLoading}
      onPress={onSave}
      containerStyle={styles.save}
    />
    {more}
  </>
)

const styles = StyleSheet.create({
  loading: { flexGrow: 1, justifyContent: 'center' },
  fields: { marginTop: BASE },
  save: { marginTop: BASE },
})
