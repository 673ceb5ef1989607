import { StyleSheet, View } from 'react-native'
import type { PlantFormState } from '../../../components/live/plant/PlantShipping.tsx'
import { Button } from '../../../components/ui/Button.tsx'
import { BASE } from '../../../components/ui/theme.ts'
import { t } from '../../../i18n/t.ts'
import { usePlantEditor } from './PlantEditorProvider.tsx'
import { SentPlant } from './SentPlant.tsx'

interface Props {
  form: PlantFormState
  save: () => void
}

/** Nobody waits for a plant to be saved: its row tells what becomes of it. */
export const AddButtons = ({ form, save }: Props) => {
  const { leave, sent } = usePlantEditor()
  const send = (isNext: boolean) => () => {
    save()
    leave(form.values, isNext)
  }
  const look = { height: 48, containerStyle: styles.button, disabled: !form.isValid }
  return (
    <>
      {sent && <SentPlant {...sent} />}
      <View style={styles.buttons}>
        <Button {...look} secondary title={t('screen:form:Save')} onPress={send(false)} />
        <Button {...look} title={t('screen:form:SaveAndNext')} onPress={send(true)} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: BASE / 2 },
  button: { flex: 1, width: 'auto' },
})
