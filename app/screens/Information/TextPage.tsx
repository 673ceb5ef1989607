import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Button } from '../../components/ui/Button.tsx'
import { ErrorBanner } from '../../components/ui/ErrorBanner.tsx'
import { LogoLoader } from '../../components/ui/page/LogoLoader.tsx'
import { ScreenFrame } from '../../components/ui/page/ScreenFrame.tsx'
import { HighlightedTitle } from '../../components/ui/text/HighlightedTitle.tsx'
import { Markdown } from '../../components/ui/text/Markdown.tsx'
import { BASE } from '../../components/ui/theme.ts'
import { WarningIcon } from '../../components/ui/WarningIcon.tsx'
import { t } from '../../i18n/t.ts'
import type { TextPageState } from '../../store/users/termsOfServices.ts'

interface Props extends TextPageState {
  fetchPage: () => void
}

/** Nothing in a text takes the focus: it does so itself, and arrow keys scroll it. */
export const keyScroll = { tabIndex: 0 } as const

/** A long text that editors keep: the terms, the privacy policy. */
export const TextPage = ({ title, content, result, fetchPage }: Props) => {
  const [isMissing] = useState(!content)
  useFocusEffect(useCallback(() => void (isMissing && fetchPage()), [isMissing, fetchPage]))

  return (
    <ScreenFrame back isModal scroll={keyScroll} contentStyle={styles.page}>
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
