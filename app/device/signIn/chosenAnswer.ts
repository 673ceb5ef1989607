import { showAlert } from '../alert'

interface Answers {
  readonly account: () => void
  readonly newcomer: () => void
}

/** No browser can ask Facebook or Apple: whoever tries the app there says what they would answer. */
export const chooseAnswer = (provider: 'Facebook' | 'Apple', { account, newcomer }: Answers) =>
  showAlert({
    title: `${provider} is not asked here`,
    message: 'Who is signing in?',
    buttons: [
      { text: 'Iris, who has an account', onPress: account },
      { text: 'Juniper, who has none yet', onPress: newcomer },
      { text: 'Nobody: refuse', style: 'cancel' },
    ],
  })
