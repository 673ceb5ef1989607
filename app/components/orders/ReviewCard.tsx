import { StyleSheet, View } from 'react-native'
import { formatReviewContent } from '../../domain/orders/reviewText.ts'
import { isGone } from '../../domain/records/entities.ts'
import type { User } from '../../domain/records/records.ts'
import { displayNameOf } from '../../i18n/displayNameOf.ts'
import { t } from '../../i18n/t.ts'
import { settings } from '../../settings.ts'
import { Tap } from '../ui/Tap.tsx'
import { AppText } from '../ui/text/AppText.tsx'
import { ReadMoreText } from '../ui/text/ReadMoreText.tsx'
import { BASE } from '../ui/theme.ts'
import { UserAvatar } from '../ui/UserAvatar.tsx'
import { ReviewMediaView } from './ReviewMediaView.tsx'
import { Stars } from './Stars.tsx'

export interface ReviewCardProps {
  /** The whole text can be read here; otherwise the beginning, which opens it by `onPress`. */
  showAllContent?: boolean
  onPress?: () => void
  left?: boolean
  /** Its photo and film need not be loaded yet. */
  isFar?: boolean
}

interface Props extends ReviewCardProps {
  content: string
  rating?: number
  author?: User
}

/** What somebody says of somebody else, with their photo and film. */
export const ReviewCard = ({ content, rating, author, showAllContent, onPress, left, isFar }: Props) => {
  const words = formatReviewContent(content, settings)
  const { _id, displayName, profilePicture } = (!isGone(author) && author) || {}
  const media = <ReviewMediaView content={content} isFar={isFar} />
  return (
    <View style={[styles.card, left && styles.left]}>
      <View style={[styles.said, !left && styles.centred]}>
        {showAllContent ? (
          <ReadMoreText text={words} center={!left} />
        ) : (
          <Tap onPress={onPress}>
            <AppText numberOfLines={3} center={!left}>
              {words}
            </AppText>
          </Tap>
        )}
        {!left && media}
        <View style={styles.author}>
          <UserAvatar size="medium" userId={_id} firstName={displayName} profilePicture={profilePicture} />
          <View style={styles.name}>
            <AppText bold h6 numberOfLines={1}>
              {displayNameOf(author) || t('screen:user:UserDeleted')}
            </AppText>
            {rating !== undefined && <Stars rating={rating} />}
          </View>
        </View>
      </View>
      {left && media}
    </View>
  )
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: BASE, alignItems: 'center' },
  // Photo and film stand beside the words, or below where they leave too little room.
  left: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'stretch' },
  said: { flexGrow: 1, flexShrink: 1, flexBasis: 160, gap: BASE },
  centred: { flexBasis: 'auto', alignItems: 'center' },
  author: { flexDirection: 'row', alignItems: 'center', gap: BASE / 2 },
  name: { flexShrink: 1 },
})
