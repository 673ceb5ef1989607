import { chooseAnswer } from './chosenAnswer.ts'

export const hasFacebookSignIn = true

export async function facebookSignIn(onToken: (accessToken: string) => void, _onDenied: () => void) {
  chooseAnswer('Facebook', {
    account: () => onToken('facebook:iris@fernquill.test:Iris:Bennett'),
    newcomer: () => onToken('facebook:juniper@fernquill.test:Juniper:Lane'),
  })
}

export async function facebookSignOut() {}
