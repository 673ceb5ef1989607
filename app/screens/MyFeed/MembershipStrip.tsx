import { StyleSheet } from 'react-native'
import { getMembershipActiveSettings } from '../../components/activePlan.ts'
import { AppText } from '../../components/AppText.tsx'
import { Tap } from '../../components/Tap.tsx'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { selectMyUser } from '../../store/currentUserSelectors.ts'
import { useSelector } from '../../store/hooks.ts'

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
