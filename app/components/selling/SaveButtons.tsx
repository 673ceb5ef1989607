import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { t } from '../../i18n/t.ts'
import { Button } from '../ui/Button.tsx'
import { useAnnouncement } from '../ui/hooks/useAnnouncement.ts'
import { AppText } from '../ui/text/AppText.tsx'
import { BASE, materialTheme } from '../ui/theme.ts'
import { type SaveProps, savingButton } from './saveWays.ts'

interface Props extends SaveProps {
  submitLabel: string
  isOff?: boolean
  canDuplicate: boolean
  hasFormErrors: boolean
  /** Something else is to be done first. */
  isLater?: boolean
}

/** Below a form for something that is sold. */
export const SaveButtons = memo(({ submitLabel, isOff, canDuplicate, hasFormErrors, isLater, ...save }: Props) => {
  const refusal = hasFormErrors ? t('screen:listing:RequiredFieldsError') : undefined
  useAnnouncement(refusal)
  return (
    <View style={styles.buttons}>
      {refusal && (
        <AppText center color={materialTheme.COLORS.URGENT} role="alert" aria-live="polite">
          {refusal}
        </AppText>
      )}
      {canDuplicate && (
        <Button
          secondary
          title={t('screen:listing:PublishAndDuplicate').toUpperCase()}
          {...savingButton(save, 'submitAndDuplicate', isOff)}
        />
      )}
      <Button secondary={isLater} title={submitLabel} {...savingButton(save, 'submit', isOff)} />
    </View>
  )
})

const styles = StyleSheet.create({ buttons: { gap: BASE, marginTop: BASE } })
