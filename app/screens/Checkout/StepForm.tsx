import { StyleSheet } from 'react-native'
import { Button, type ButtonProps } from '../../components/ui/Button.tsx'
import { doneBar } from '../../components/ui/form/doneBar.ts'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { materialTheme } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

interface Props extends React.ComponentProps<typeof ScreenFrame> {
  /** What leads on to the next step. */
  next: Pick<ButtonProps, 'loading' | 'disabled' | 'onPress'>
}

/** A step in which something is filled in. */
export const StepForm = ({ next, scroll, ...frame }: Props) => (
  <ScreenFrame
    {...frame}
    scroll={{ bar: doneBar, ...scroll }}
    footerGround={materialTheme.COLORS.PRIMARY}
    footer={<Button secondary width={180} containerStyle={styles.next} title={t('screen:form:Continue')} {...next} />}
  />
)

const styles = StyleSheet.create({ next: { alignSelf: 'flex-end' } })
