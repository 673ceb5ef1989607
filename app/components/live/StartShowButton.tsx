import { useState } from 'react'
import { useDispatch } from 'react-redux'
import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { getCurrentUser } from '../../store/users/currentUser.ts'
import { selectCurrentUserIsSignedIn, selectMyUser } from '../../store/users/currentUserSelectors.ts'
import { Button } from '../ui/Button.tsx'
import { useOnceInFront } from '../ui/hooks/useOnceInFront.ts'
import { materialTheme } from '../ui/theme.ts'

const { PRIMARY, SECONDARY } = materialTheme.COLORS

/** To the plan of a new show, or to where sellers ask to be let in as hosts. */
export const StartShowButton = () => {
  const dispatch = useDispatch()
  const { id, metadata } = useSelector(selectMyUser)
  const { isLoading, error } = useSelector(({ myUser }) => myUser)
  // Whether somebody may host stands in their record: without it, nobody is sent the wrong way.
  const isUnknown = useSelector(selectCurrentUserIsSignedIn) && !id
  const [isWaiting, setIsWaiting] = useState(false)

  const open = () => {
    setIsWaiting(false)
    navigate(metadata?.canCreateLiveSession ? 'ScheduleNewLive' : 'LiveBetaNeedPermission')
  }
  const press = () => {
    if (!isUnknown) return open()
    setIsWaiting(true)
    if (!isLoading) dispatch(getCurrentUser())
  }
  useOnceInFront(isWaiting && !isUnknown, open)
  useOnceInFront(isWaiting && isUnknown && error !== null, () => {
    setIsWaiting(false)
    const title = t(error?.status ? 'screen:form:Error' : 'screen:user:NetworkLost')
    showAlert({ title, buttons: [{ text: t('screen:form:Ok') }] })
  })

  return (
    <Button
      title="Start your show"
      width="50%"
      height={48}
      primaryColor={SECONDARY}
      primaryTextColor={PRIMARY}
      loading={isWaiting}
      onPress={press}
    />
  )
}
