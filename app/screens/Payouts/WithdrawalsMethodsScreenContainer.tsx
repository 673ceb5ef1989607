import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HighlightedTitle } from '../../components/HighlightedTitle.tsx'
import { LogoLoader } from '../../components/LogoLoader.tsx'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { t } from '../../i18n/t.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import { BankForm } from './BankForm.tsx'
import { BankSaved } from './BankSaved.tsx'

/** Where sellers say which bank account their money goes to. */
export const WithdrawalsMethodsScreenContainer = () => {
  const isKnown = useSelector(state => Boolean(selectMyUser(state).id))
  const [isSaved, setIsSaved] = useState(false)

  if (isSaved)
    return (
      <ScreenFrame back>
        <BankSaved />
      </ScreenFrame>
    )
  if (isKnown) return <BankForm onSaved={() => setIsSaved(true)} />
  return (
    <ScreenFrame back>
      <HighlightedTitle>{t('screen:user:SetUpWithdrawalMethod')}</HighlightedTitle>
      <NoRecordYet
        loading={
          <View style={styles.loading}>
            <LogoLoader small />
          </View>
        }
      />
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({ loading: { flexGrow: 1, justifyContent: 'center' } })
