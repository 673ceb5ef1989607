import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/Button.tsx'
import { ErrorBanner } from '../../components/ErrorBanner.tsx'
import { HighlightedTitle } from '../../components/HighlightedTitle.tsx'
import { LogoLoader } from '../../components/LogoLoader.tsx'
import { Markdown } from '../../components/Markdown.tsx'
import { ScreenFrame } from '../../components/ScreenFrame.tsx'
import { BASE } from '../../components/theme.ts'
import { WarningIcon } from '../../components/WarningIcon.tsx'
import { t } from '../../i18n/t.ts'
import type { TextPageState } from '../../store/termsOfServices.ts'

interface Props extends TextPageState {
  fetchPage: () => void
}

/** A long text that editors keep: the terms, the privacy policy. */
export const TextPage = ({ title, content, result, fetchPage }: Props) => {
  const [isMissing] = useState(!content)
  useFocusEffect(useCallback(() => void (isMissing && fetchPage()), [isMissing, fetchPage]))

  return (
    <ScreenFrame back isModal contentStyle={styles.page}>
      {content ? (
        <>
          {title && <HighlightedTitle>{title}</HighlightedTitle>}
          <Markdown text={content} />
        </>
      ) : (
        <View style={styles.middle}>
          {result ? (
            <>
              <ErrorBanner icon={<WarningIcon />} text={t('screen:form:Error')} />
              <Button width={240} height={48} title={t('screen:form:TryAgain')} onPress={fetchPage} />
            </>
          ) : (
            <LogoLoader />
          )}
        </View>
      )}
    </ScreenFrame>
  )
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 1.5 * BASE },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
