import { Fragment } from 'react'
import { type GestureResponderEvent, StyleSheet, Text } from 'react-native'
import { AppText } from '../../components/ui/text/AppText.tsx'
import { contactMask, ownLink } from '../../domain/messages/contactMasking.ts'
import { t } from '../../i18n/t.ts'
import { followLink } from '../../navigation/links.ts'
import type { RouteTarget } from '../../navigation/routes.ts'
import { openOver } from '../../navigation/service.ts'
import { settings } from '../../settings.ts'

const special = new RegExp(`(${contactMask}|${ownLink(settings).source})`, 'g')

/** What somebody wrote: links to our own site open here, and what was hidden shows that it was. */
export const MessageText = ({ text, color }: { text: string; color: string }) => (
  <AppText selectable size={15} color={color} style={styles.text}>
    {text.split(special).map((run, place) => {
      if (place % 2 === 0) return <Fragment key={place}>{run}</Fragment>
      return run === contactMask ? (
        <Text key={place} style={styles.special}>
          {t('screen:messages:ContactDetailsReplacement')}
        </Text>
      ) : (
        <OwnLink key={place} link={run} />
      )
    })}
  </AppText>
)

/** Over the chat, to which one comes back. */
const open = ({ screenNavigation, navigationParams }: RouteTarget) => openOver(screenNavigation, navigationParams)

const OwnLink = ({ link }: { link: string }) => {
  const address = /^https?:/.test(link) ? link : `https://${link}`
  const press = (event: GestureResponderEvent) => {
    event.preventDefault()
    void followLink(address, open)
  }
  // Only browsers know addresses of texts: it lets the keyboard reach them.
  return (
    <Text role="link" style={[styles.special, styles.link]} onPress={press} {...{ href: address }}>
      {link}
    </Text>
  )
}

const styles = StyleSheet.create({
  text: { flexShrink: 1 },
  special: { fontStyle: 'italic' },
  link: { textDecorationLine: 'underline' },
})
