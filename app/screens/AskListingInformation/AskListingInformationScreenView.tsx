import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { FormInput } from '../../components/ui/form/FormInput.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import { t } from '../../i18n/t.ts'
import { AskedListing } from './AskedListing.tsx'

export const boxHeight = 200

interface Props {
  listingId: string
  isLoading: boolean
  /** Why it could not be sent. */
  failure?: string
  message: { name: string; value: string; onChangeText: (name: string, text: string) => void }
  onSend: () => void
}

export const AskListingInformationScreenView = ({ listingId, isLoading, failure, message, onSend }: Props) => (
  <>
    <AskedListing listingId={listingId} />
    <View style={styles.divider} />
    <FormInput
      {...message}
      autoFocus
      label={t('screen:listing:YourMessage')}
      placeholder={t('screen:listing:YourMessagePlaceholder')}
      textContentType="textarea"
      disabled={isLoading}
      style={styles.box}
    />
    {failure && <ErrorBanner icon={<WarningIcon />} text={failure} />}
    <Button
      title={t('screen:listing:SendMessage')}
      loading={isLoading}
      disabled={message.value === ''}
      onPress={onSend}
    />
  </>
)

const styles = StyleSheet.create({
  divider: { height: StyleSheet.hairlineWidth, marginVertical: BASE, backgroundColor: materialTheme.COLORS.INPUT },
  box: { height: boxHeight },
})
