import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { navigate } from '../../navigation/service.ts'
import { Button } from '../ui/Button.tsx'
import { BottomSheet, type BottomSheetHandle } from '../ui/sheets/BottomSheet.tsx'
import { SheetBar } from '../ui/sheets/SheetBar.tsx'
import { RichText } from '../ui/text/RichText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'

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
