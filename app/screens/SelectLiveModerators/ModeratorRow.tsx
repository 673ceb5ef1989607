import { StyleSheet } from 'react-native'
import { moderatorName } from '../../components/live/moderatorName.ts'
import { Icon } from '../../components/ui/Icon.tsx'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { UserAvatar } from '../../components/ui/UserAvatar.tsx'
import type { LiveModerator } from '../../domain/records/showData.ts'
import { t } from '../../i18n/t.ts'

const { COLORS } = materialTheme

interface Props {
  moderator: LiveModerator
  isChosen: boolean
  onPress: () => void
}

/** Somebody who moderates the show, or could. */
export const ModeratorRow = ({ moderator, isChosen, onPress }: Props) => {
  const name = moderatorName(moderator)
  return (
    <Tap role="checkbox" aria-checked={isChosen} aria-label={name} style={styles.row} onPress={onPress}>
      <UserAvatar aria-hidden size={40} profilePicture={moderator.profileImage} firstName={name} />
      <AppText size={18} numberOfLines={1} style={styles.name}>
        {name}
      </AppText>
      {isChosen ? (
        <Icon family="Feather" name="check" size={22} color={COLORS.SUCCESS_DARK} />
      ) : (
        <AppText bold color={COLORS.PRIMARY}>
          {t('screen:form:Add')}
        </AppText>
      )}
    </Tap>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    marginHorizontal: BASE,
    gap: 0.75 * BASE,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLORS.BORDER_COLOR,
  },
  name: { flex: 1 },
})
