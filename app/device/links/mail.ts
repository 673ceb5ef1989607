import { Linking } from 'react-native'

export interface Mail {
  readonly to: string
  readonly subject: string
  readonly body: string
}

/** Opens a new mail with this text, for the person to finish and send; false where there is no mail app. */
export async function writeMail({ to, subject, body }: Mail): Promise<boolean> {
  const text = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`
  try {
    await Linking.openURL(`mailto:${to}?${text}`)
    return true
  } catch {
    return false
  }
}
