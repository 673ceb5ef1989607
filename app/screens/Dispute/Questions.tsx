import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { CheckBox } from '../../components/ui/form/CheckBox.tsx'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { t } from '../../i18n/t.ts'

const questions = [
  'screen:booking:DisputeModalQuestion1',
  'screen:booking:DisputeModalQuestion2',
  'screen:booking:DisputeModalQuestion3',
  'screen:booking:DisputeModalQuestion4',
] as const
type Question = (typeof questions)[number]

interface Props {
  isLoading: boolean
  onPassed: () => void
}

/** Whoever has not talked to the seller yet, or would not send the plant back, is not there yet. */
export const Questions = ({ isLoading, onPassed }: Props) => {
  const [agreed, setAgreed] = useState<readonly Question[]>([])
  const answer = (question: Question, isYes: boolean) => {
    const others = agreed.filter(other => other !== question)
    setAgreed(isYes ? [...others, question] : others)
  }
  return (
    <>
      {questions.map(question => (
        <View key={question} role="radiogroup" aria-label={t(question)}>
          <AppText p>{t(question)}</AppText>
          <View style={styles.answers}>
            {([true, false] as const).map(isYes => (
              <CheckBox
                key={String(isYes)}
                title={t(isYes ? 'screen:booking:DisputeModalYes' : 'screen:booking:DisputeModalNo')}
                checked={agreed.includes(question) === isYes}
                checkedIcon="dot-circle-o"
                uncheckedIcon="circle-o"
                iconRight={false}
                onPress={() => answer(question, isYes)}
              />
            ))}
          </View>
        </View>
      ))}
      <Button
        title={t('screen:form:Continue')}
        disabled={agreed.length < questions.length}
        loading={isLoading}
        onPress={onPassed}
      />
    </>
  )
}

const styles = StyleSheet.create({ answers: { flexDirection: 'row', gap: 2 * BASE } })
