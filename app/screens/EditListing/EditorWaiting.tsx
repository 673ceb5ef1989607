import { StyleSheet, View } from 'react-native'
import { GoSignInButton } from '../../components/GoSignInButton.tsx'
import { ListingGone } from '../../components/listing/ListingGone.tsx'
import { LoadFailed } from '../../components/LoadFailed.tsx'
import { NoRecordYet } from '../../components/NoRecordYet.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { Skeleton } from '../../components/Skeleton.tsx'
import { BASE } from '../../components/theme.ts'
import { giveChance } from '../../device/nextChance'
import { isNowhere } from '../../domain/errors.ts'
import { selectCurrentUserIsSignedIn } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'
import type { StoredError } from '../../store/reducer.ts'

interface Props {
  /** The record of whoever is signed in has yet to come. */
  isPersonUnknown: boolean
  /** Why the listing did not come. */
  error?: StoredError | null
}

/** In place of the editor, until all is known that it begins with. */
export const EditorWaiting = ({ isPersonUnknown, error }: Props) => {
  const isSignedIn = useSelector(selectCurrentUserIsSignedIn)
  return (
    <ScreenFrame back isModal>
      {isPersonUnknown ? (
        <NoRecordYet loading={<EditorSkeleton />} />
      ) : isNowhere(error?.status) ? (
        <ListingGone />
      ) : error && !isSignedIn ? (
        <View style={styles.signIn}>
          <GoSignInButton />
        </View>
      ) : error ? (
        <LoadFailed tryAgain={giveChance} />
      ) : (
        <EditorSkeleton />
      )}
    </ScreenFrame>
  )
}

const EditorSkeleton = () => (
  <View style={styles.page}>
    <Skeleton width="50%" height={32} />
    <View style={styles.photos}>
      {[0, 1, 2, 3].map(photo => (
        <Skeleton key={photo} width={50} height={50} />
      ))}
    </View>
    {[0, 1, 2, 3, 4, 5].map(field => (
      <View key={field} style={styles.field}>
        <Skeleton width="35%" />
        <Skeleton height={36} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  page: { gap: 1.5 * BASE },
  photos: { flexDirection: 'row', gap: BASE / 2 },
  field: { gap: BASE / 2 },
  signIn: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
