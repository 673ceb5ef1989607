import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { BottomSheet, type BottomSheetHandle } from '../BottomSheet.tsx'
import { Button } from '../Button.tsx'
import { RichText } from '../RichText.tsx'
import { SheetBar } from '../SheetBar.tsx'
import { BASE, materialTheme } from '../theme.ts'

interface Props {
  sheet: React.RefObject<BottomSheetHandle | null>
  isMember: boolean
}

/** Invites to a plan where something is for members only. */
export const BecomeMemberSheet = ({ sheet, isMember }: Props) => {
  const close = () => sheet.current?.close()
  return (
    <BottomSheet
      ref={sheet}
      aria-label={t('screen:membership:Go')}
      top={200}
      isFitted
      bar={<SheetBar onClose={close} />}
    >
      <View style={styles.content}>
        <RichText center size={16} color={materialTheme.COLORS.PRIMARY} textKey="screen:membership:BecomeMember" />
        <Button
          secondary
          width={140}
          title={t('screen:membership:Go')}
          onPress={() =>
            isMember ? navigate('MembershipMySubscription', { isSubscriptionUpdate: true }) : navigate('Membership')
          }
        />
      </View>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({ content: { padding: BASE, gap: BASE, alignItems: 'center' } })
