import {
  addToMailchimp,
  authenticateAppleSignIn,
  createUserWithAppleIdp,
  getIsUnusedUsernameDiscourse,
  mobileLoginWithIdp,
} from '../../api/backendOperations.ts'
import type { QueryConfig } from '../../api/query.ts'
import { createAccount, createFacebookAccount } from '../../api/users/signUp.ts'
import { BackendError } from '../../api/webBackend.ts'
import { logRegisterUser } from '../../device/monitoring/analytics'
import { USERNAME_INVALID } from '../../domain/accountRules.ts'
import { isSignupEmailTakenError, storableError } from '../../domain/errors.ts'
import { settings } from '../../settings.ts'
import type { Task } from '../../store/runner.ts'
import { authSucceeded } from '../../store/session.ts'
import * as signIn from '../../store/users/signIn.ts'
import * as user from '../../store/users/user.ts'
import type { AppWatcher } from '../watcher.ts'

/** Makes the account, or gives the reason why there is none. */
async function refusalOf(task: Task, username: string, account: QueryConfig<string>) {
  const { data: isFree } = await task.wait(getIsUnusedUsernameDiscourse({ username }))
  if (!isFree) return storableError({ message: USERNAME_INVALID })
  const answer = await task.run(account)
  return answer.ok ? undefined : storableError(answer)
}

/** An identity that is refused may have its account already: from an earlier try, whose answer was lost. */
const isKnown = (task: Task, login: Promise<unknown>) =>
  task.wait(
    login.then(
      () => true,
      () => false,
    ),
  )

function welcome(task: Task, email: string, hasAcceptedNewsletter: boolean) {
  logRegisterUser()
  if (hasAcceptedNewsletter) task.spawn(() => addToMailchimp({ email }))
}

export const signUpWatcher: AppWatcher = ({ every, once }, { client }) => {
  /** What the last account was made with, until somebody is in: sent again, the form then only signs in. */
  let made: string | undefined
  /** And with what one may have been made whose answer never came. */
  let unanswered: string | undefined
  every(authSucceeded, () => {
    made = undefined
    unanswered = undefined
  })

  once(
    user.createUser,
    async (task, { payload }) => {
      const { username, country, hasAcceptedNewsletter, ...person } = payload
      const { email, password } = person
      const credentials = JSON.stringify([email, password])
      if (made !== credentials) {
        const protectedData = { hasAcceptedNewsletter, country }
        const error = await refusalOf(
          task,
          username,
          createAccount(client, { ...person, protectedData, publicData: {} }),
        )
        const isTheirs = unanswered === credentials && isSignupEmailTakenError(error)
        if (error?.status === 0) unanswered = credentials
        const isMade = !error || (isTheirs && (await isKnown(task, client.login({ username: email, password }))))
        if (!isMade) return task.put(user.userCreationFailed({ error }))
        made = credentials
        welcome(task, email, hasAcceptedNewsletter)
      }
      task.put(signIn.initAuthentication({ email, password, username, isFromSignUpDirectly: true }))
      task.put(user.userCreated())
    },
    error => user.userCreationFailed({ error: storableError(error) }),
  )

  once(
    user.createUserWithFB,
    async (task, { payload }) => {
      const { username, country, hasAcceptedNewsletter, idpToken, privateData, ...person } = payload
      const identity = { idpId: 'facebook', idpClientId: settings.facebookAppId ?? '', idpToken } as const
      const account = createFacebookAccount(client, {
        ...person,
        ...identity,
        privateData: { ...privateData, idpSource: 'facebook' },
        protectedData: { hasAcceptedNewsletter, username, country },
        publicData: {},
      })
      const fbError = await refusalOf(task, username, account)
      const isMade = !fbError || (fbError.status !== 0 && (await isKnown(task, mobileLoginWithIdp(identity))))
      if (!isMade) return task.put(user.userCreationFailed({ fbError }))
      welcome(task, person.email, hasAcceptedNewsletter)
      task.put(signIn.initAuthenticationWithFacebook({ access_token: idpToken }))
      task.put(user.userCreated())
    },
    error => user.userCreationFailed({ fbError: storableError(error) }),
  )

  once(
    user.createUserWithApple,
    async (task, { payload }) => {
      const { email, userId, firstName, lastName, idpToken, protectedData } = payload
      // Apple vouches for its own address, not for one that was typed in its place.
      const emailVerified = task.state().SignInScreen.appleData?.email === email
      try {
        await task.wait(createUserWithAppleIdp({ user: { ...payload, emailVerified } }))
      } catch (error) {
        if (!(error instanceof BackendError)) throw error
        const identity = { email, userId, firstName, lastName, idpToken, emailVerified: true } as const
        if (!(await isKnown(task, authenticateAppleSignIn({ user: identity }))))
          return task.put(user.userCreationFailed({ appleError: storableError(error) }))
      }
      welcome(task, email, protectedData.hasAcceptedNewsletter)
      task.put(signIn.initAuthenticationWithAppleSignIn(payload))
      task.put(user.userCreated())
    },
    error => user.userCreationFailed({ appleError: storableError(error) }),
  )
}
