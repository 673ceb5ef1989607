import { StyleSheet } from 'react-native'
import { Tap } from '../../components/ui/Tap.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { getMembershipActiveSettings } from '../../components/users/activePlan.ts'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { useSelector } from '../../store/hooks.ts'
import { selectMyUser } from '../../store/users/currentUserSelectors.ts'

/** Which plan the person has; it leads to all plans. */
export const MembershipStrip = () => {
  const { label, color, ink } = getMembershipActiveSettings(useSelector(selectMyUser))
  return (
    <Tap role="link" style={[styles.strip, { backgroundColor: color }]} onPress={() => navigate('Membership')}>
      <AppText bold center size={12} color={ink} numberOfLines={1}>
        {t('screen:membership:Membership')}: {t(label)}
      </AppText>
    </Tap>
  )
}

const styles = StyleSheet.create({ strip: { minHeight: 30, justifyContent: 'center' } })
