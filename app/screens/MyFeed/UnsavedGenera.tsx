import { StyleSheet, View } from 'react-native'
import { useDispatch } from 'react-redux'
import { AppText } from '../../components/AppText.tsx'
import { Button } from '../../components/Button.tsx'
import { BASE, materialTheme } from '../../components/theme.ts'
import { t } from '../../i18n/t.ts'
import { followGenera } from '../../store/genera.ts'
import { useSelector } from '../../store/hooks.ts'

const { COLORS } = materialTheme

/** The feed shows the genera that were chosen also when they could not be saved; here one learns of it. */
export const UnsavedGenera = () => {
  const dispatch = useDispatch()
  const hasFailed = useSelector(({ followedGenera }) => followedGenera.error !== null)
  if (!hasFailed) return null
  return (
    <View role="alert" aria-live="polite" style={styles.bar}>
      <AppText size={13} color={COLORS.URGENT} style={styles.text}>
        {t('screen:myFeed:GeneraNotSaved')}
      </AppText>
      <Button
        secondary
        noPadding
        title={t('screen:form:TryAgain')}
        fontSize={12}
        width={90}
        height={35}
        onPress={() => dispatch(followGenera())}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: BASE / 2,
    paddingHorizontal: BASE,
    paddingVertical: BASE / 2,
    backgroundColor: COLORS.ERROR_GROUND,
  },
  text: { flex: 1 },
})
