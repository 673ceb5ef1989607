import type { AppleAnswer } from './appleSignIn.ts'
import { chooseAnswer } from './chosenAnswer.ts'

export const hasAppleSignIn = true

const known = { firstName: '', lastName: '', email: '' }
let firstTime = { firstName: 'Juniper', lastName: 'Lane', email: 'juniper@fernquill.test' }

export async function appleSignIn(onUser: (user: AppleAnswer) => void) {
  chooseAnswer('Apple', {
    account: () => onUser({ userId: 'iris', idpToken: 'apple:iris', ...known }),
    newcomer: () => {
      onUser({ userId: 'juniper', idpToken: 'apple:juniper', ...firstTime })
      firstTime = known
    },
  })
}
