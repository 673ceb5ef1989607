/*
 * Turns a stored purchase error into a slim banner, or into nothing when there is no error or it
 * has no message. Errors of type 'card' get a card icon, the others a warning triangle.
 */
import { StyleSheet } from 'react-native'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { Icon } from '../../components/ui/Icon.tsx'
import { BASE, materialTheme } from '../../components/ui/theme.ts'
import { label } from '../../i18n/t.ts'
import type { StoredError } from '../../store/reducer.ts'

/** Why the purchase cannot go on as it is. */
export const Obstacle = ({ error }: { error: StoredError | null }) =>
  error?.message ? (
    <ErrorBanner
      slim
      style={styles.banner}
      text={label(error.message)}
      icon={
        <Icon
          family="Feather"
          name={error.type === 'card' ? 'credit-card' : 'alert-triangle'}
          size={20}
          color={materialTheme.COLORS.ERROR}
        />
      }
    />
  ) : null

const styles = StyleSheet.create({ banner: { marginVertical: BASE / 2 } })
