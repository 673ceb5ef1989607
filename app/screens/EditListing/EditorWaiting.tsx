/*
 * Shows one of five views while the editor cannot open yet, all inside the same modal frame with a
 * way back. The choice is a chain of conditions whose order matters: a person whose record is
 * unknown comes first, then a listing that is refused for good, then an error while signed out,
 * then other errors. With none of these, grey shapes in the layout of the form stand in. Nothing
 * is loaded here: the props and the store decide, and the buttons only navigate or ask for another
 * try.
 */
import { StyleSheet, View } from 'react-native'
import { FieldFrame } from '../../components/ui/form/FieldFrame.tsx'
import { EmptyState } from '../../components/ui/page/EmptyState.tsx'
import { LoadFailed } from '../../components/ui/page/LoadFailed.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { Skeleton } from '../../components/ui/Skeleton.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { GoSignInButton } from '../../components/users/GoSignInButton.tsx'
import { NoRecordYet } from '../../components/users/NoRecordYet.tsx'
import { retryNow } from '../../device/lifecycle/retryLater'
import { isFinalRefusal } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import type { StoredError } from '../../store/reducer.ts'
import { selectCurrentUserIsSignedIn } from '../../store/users/currentUserSelectors.ts'

interface Props {
  /** The record of whoever is signed in has yet to come. */
  isPersonUnknown: boolean
  /** Why the listing did not come. */
  error?: StoredError | null
}

/** In place of the editor, until all is known that it begins with. */
export const EditorWaiting = ({ isPersonUnknown, error }: Props) => {
  // Read for the error branches alone: a signed-out person is offered to sign in where a signed-in
  // one is offered another try.
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  // The final refusal is tested before the sign-in and retry branches, since neither would bring
  // such a listing back. Without an error the status is undefined, which must not count as final,
  // or a listing still loading would be shown as gone.
  return (
    <ScreenFrame back isModal>
      {isPersonUnknown ? (
        <NoRecordYet loading={<EditorSkeleton />} />
      ) : isFinalRefusal(error?.status) ? (
        <EmptyState
          title={t('screen:listing:Gone')}
          button={{ title: t('screen:myListings:MyListingLabel'), onPress: () => navigate('Create') }}
        />
      ) : error && !isSignedIn ? (
        <View style={styles.signIn}>
          <GoSignInButton />
        </View>
      ) : error ? (
        <LoadFailed isPage tryAgain={retryNow} />
      ) : (
        <EditorSkeleton />
      )}
    </ScreenFrame>
  )
}

/**
 * Used in two places: as the loading view while the person is unknown, and as the last branch.
 */
const EditorSkeleton = () => (
  <>
    <Skeleton width={124} height={24} style={styles.title} />
    <FieldFrame style={styles.photosField}>
      <Skeleton width={124} height={14} />
      <View style={styles.photos}>
        {[0, 1, 2, 3].map(photo => (
          <Skeleton key={photo} width={50} height={50} />
        ))}
      </View>
      <Skeleton width={85} height={12} style={styles.legend} />
    </FieldFrame>
    {[0, 1, 2, 3, 4, 5].map(field => (
      <FieldFrame key={field}>
        <View style={styles.field}>
          <Skeleton width="35%" />
          <Skeleton width="60%" height={14} />
        </View>
      </FieldFrame>
    ))}
  </>
)

const styles = StyleSheet.create({
  title: { marginTop: 4, marginBottom: 1.5 * BASE + 4 },
  photosField: { paddingTop: 3 },
  photos: { flexDirection: 'row', gap: 14, marginVertical: 13 },
  legend: { marginBottom: 10 },
  field: { height: 63, paddingVertical: 4, paddingBottom: 13, justifyContent: 'space-between' },
  signIn: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
