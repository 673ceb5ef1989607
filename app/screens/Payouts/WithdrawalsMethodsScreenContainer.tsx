import { useState } from 'react'
import { PageLoader } from '../../components/ui/page/PageLoader.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { t } from '../../i18n/t.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'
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
