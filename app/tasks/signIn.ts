import { changeUsername } from '../api/account.ts'
import { authenticateAppleSignIn, fbUserData, mobileLoginWithIdp } from '../api/backendOperations.ts'
import { fetchMyUser } from '../api/currentUser.ts'
import { BackendError, type Envelope } from '../api/webBackend.ts'
import { showAlert } from '../device/alert'
import { setCrashUser } from '../device/crash'
import { isRefusal, storableError } from '../domain/errors.ts'
import { t } from '../i18n/t.ts'
import { closeSignIn, navigate } from '../navigation/service.ts'
import { settings } from '../settings.ts'
import { fetchMyListings } from '../store/myListings.ts'
import type { Task } from '../store/runner.ts'
import * as signIn from '../store/signIn.ts'
import { addOneSignalAlias } from '../store/user.ts'
import type { AppWatcher, Services } from './watcher.ts'

/** What Facebook's or Apple's login answers; nothing when the person has no account yet. */
const orNothing = <Data>(login: Promise<Envelope<Data>>) =>
  login.then(
    ({ data }) => data,
    (error: unknown) => {
      if (error instanceof BackendError && isRefusal(error.status)) return undefined
      throw error
    },
  )

/** The session is there: the person is signed in once their record is, too. */
async function enter(task: Task, { client, tokenStore }: Services, email?: string, username?: string) {
  const { ok, status } = await task.run(fetchMyUser(client))
  if (!ok) {
    await task.wait(client.logout())
    return task.put(signIn.authFailed({ error: { status, message: signIn.RECORD_UNREAD } }))
  }
  setCrashUser(email ? { email } : null)
  const isNamed = !username || (await task.run(changeUsername(username, await task.wait(tokenStore.getToken())))).ok

  task.put(addOneSignalAlias())
  task.put(signIn.authSucceeded())
  closeSignIn()
  task.put(fetchMyListings({ isNewSearch: true }))
  if (isNamed) return
  navigate('UpdateCurrentUserName')
  showAlert({
    title: t('screen:signIn:UsernameNotSaved'),
    message: t('screen:signIn:UsernameNotSavedDescription'),
    buttons: [{ text: t('screen:form:Ok') }],
  })
}

async function byEmail(task: Task, services: Services, { email, password, ...newcomer }: signIn.Credentials) {
  await task.wait(services.client.login({ username: email, password }))
  await enter(task, services, email, newcomer.isFromSignUpDirectly ? newcomer.username : undefined)
}

async function byFacebook(task: Task, services: Services, idpToken: string) {
  const idpClientId = settings.facebookAppId ?? ''
  const session = await task.wait(orNothing(mobileLoginWithIdp({ idpId: 'facebook', idpClientId, idpToken })))
  if (!session) {
    const { data } = await task.wait(fbUserData({ idpToken }))
    const { email = '', first_name: firstName = '', last_name: lastName = '' } = data
    task.put(signIn.facebookDataRetrieved({ email, firstName, lastName }, idpToken))
    return navigate('SignUpModal', { isFBSignUp: true })
  }
  await task.wait(services.tokenStore.setToken(session))
  // The platform may take a moment to know a session that was made through our own backend.
  await task.wait(new Promise(resolve => setTimeout(resolve, 500)))
  await enter(task, services)
}

async function byApple(task: Task, services: Services, { idpToken, ...person }: signIn.AppleUser) {
  const { userId, firstName, lastName, email } = person
  const appleData = { userId, firstName, lastName, email, emailVerified: true } as const
  const answer = await task.wait(orNothing(authenticateAppleSignIn({ user: { ...appleData, idpToken } })))
  if (!answer) {
    task.put(signIn.appleDataRetrieved(appleData, idpToken))
    return navigate('SignUpModal', { isAppleSignUp: true })
  }
  await task.wait(services.tokenStore.setToken(answer.loginData))
  await enter(task, services)
}

export const signInWatcher: AppWatcher = ({ latest }, services) => {
  const { client } = services

  /** The session outlives the app; who is signed in is read from it at every start, without a request. */
  latest(signIn.restoreToken, async task => {
    const session = await task.wait(client.authInfo())
    if (session?.grantType !== 'refresh_token') return
    task.put(fetchMyListings())
    task.put(signIn.authSucceeded())
  })

  latest(
    [signIn.initAuthentication, signIn.initAuthenticationWithFacebook, signIn.initAuthenticationWithAppleSignIn],
    async (task, action) => {
      // An earlier try may have been cut short: what it got, or still gets, is nobody's session.
      await task.wait(client.logout())
      switch (action.type) {
        case signIn.initAuthentication.type:
          return byEmail(task, services, action.payload)
        case signIn.initAuthenticationWithFacebook.type:
          return byFacebook(task, services, action.payload.access_token)
        case signIn.initAuthenticationWithAppleSignIn.type:
          return byApple(task, services, action.payload)
      }
    },
    (caught, { type }) => {
      const error = storableError(caught)
      return signIn.authFailed(type === signIn.initAuthentication.type ? { error } : { fbError: error })
    },
  )
}
