import { useState } from 'react'
import { HighlightedTitle } from '../../components/HighlightedTitle.tsx'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { PageLoader } from '../../components/PageLoader.tsx'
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
      <NoRecordYet loading={<PageLoader />} />
    </ScreenFrame>
  )
}
