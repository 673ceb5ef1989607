import { useDispatch } from 'react-redux'
import { FailureBar } from '../../components/ui/page/FailureBar.tsx'
import { t } from '../../i18n/t.ts'
import { followGenera } from '../../store/discovery/genera.ts'
import { useSelector } from '../../store/hooks.ts'

/** The feed shows the genera that were chosen also when they could not be saved; here one learns of it. */
export const UnsavedGenera = () => {
  const dispatch = useDispatch()
  const hasFailed = useSelector(({ followedGenera }) => followedGenera.error !== null)
  return hasFailed && <FailureBar text={t('screen:myFeed:GeneraNotSaved')} tryAgain={() => dispatch(followGenera())} />
}
