import { authenticateAppleSignIn, fbUserData, mobileLoginWithIdp } from '../../api/backendOperations.ts'
import { changeUsername } from '../../api/users/account.ts'
import { fetchMyUser } from '../../api/users/currentUser.ts'
import { BackendError, type Envelope } from '../../api/webBackend.ts'
import { showAlert } from '../../device/alert'
import { setCrashUser } from '../../device/monitoring/crash'
import { facebookSignOut } from '../../device/signIn/facebookSignIn'
import { isRefusal, storableError } from '../../domain/errors.ts'
import { t } from '../../i18n/t.ts'
import { closeSignIn, fromHere, navigate } from '../../navigation/service.ts'
import { settings } from '../../settings.ts'
import type { StoredError } from '../../store/reducer.ts'
import type { Task } from '../../store/runner.ts'
import { fetchMyListings } from '../../store/selling/myListings.ts'
import { authSucceeded, restoreToken } from '../../store/session.ts'
import * as signIn from '../../store/users/signIn.ts'
import { addOneSignalAlias } from '../../store/users/user.ts'
import type { AppWatcher, Services } from '../watcher.ts'

/** What our backend answers; nothing when it refuses, as the login of somebody who has no account yet. */
const orNothing = <Data>(request: Promise<Envelope<Data>>) =>
  request.then(
    ({ data }) => data,
    (error: unknown) => {
      if (error instanceof BackendError && isRefusal(error.status)) return undefined
      throw error
    },
  )

/** Nobody is in, also when the platform opens the session after all: its answer may only be late. */
async function refuse(task: Task, { client }: Services, error: StoredError) {
  await task.wait(client.logout())
  task.put(signIn.authFailed({ error }))
}

/** The session is there: the person is signed in once their record is, too. */
async function enter(task: Task, services: Services, email?: string, username?: string) {
  const { client, tokenStore } = services
  const { ok, status } = await task.run(fetchMyUser(client))
  if (!ok) return refuse(task, services, { status, message: signIn.RECORD_UNREAD })
  setCrashUser(email ? { email } : null)
  const isNamed = !username || (await task.run(changeUsername(username, await task.wait(tokenStore.getToken())))).ok

  task.put(addOneSignalAlias())
  task.put(authSucceeded())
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
  const error = await task.wait(services.client.login({ username: email, password }).then(() => null, storableError))
  if (error) return refuse(task, services, error)
  await enter(task, services, email, newcomer.isFromSignUpDirectly ? newcomer.username : undefined)
}

async function byFacebook(task: Task, services: Services, idpToken: string) {
  const openSignUp = fromHere(() => navigate('SignUpModal', { isFBSignUp: true }))
  const idpClientId = settings.facebookAppId ?? ''
  const session = await task.wait(orNothing(mobileLoginWithIdp({ idpId: 'facebook', idpClientId, idpToken })))
  if (!session) {
    const person = await task.wait(orNothing(fbUserData({ idpToken })))
    if (!person) {
      // The device holds a token that Facebook has withdrawn: the next try gets a new one.
      await task.wait(facebookSignOut())
      throw new Error('Facebook does not know its token')
    }
    const { email = '', first_name: firstName = '', last_name: lastName = '' } = person
    task.put(signIn.facebookDataRetrieved({ email, firstName, lastName }, idpToken))
    return openSignUp()
  }
  await task.wait(services.tokenStore.setToken(session))
  // The platform may take a moment to know a session that was made through our own backend.
  await task.wait(new Promise(resolve => setTimeout(resolve, 500)))
  await enter(task, services)
}

async function byApple(task: Task, services: Services, { idpToken, ...person }: signIn.AppleUser) {
  const openSignUp = fromHere(() => navigate('SignUpModal', { isAppleSignUp: true }))
  const { userId, firstName, lastName, email } = person
  const appleData = { userId, firstName, lastName, email, emailVerified: true } as const
  const answer = await task.wait(orNothing(authenticateAppleSignIn({ user: { ...appleData, idpToken } })))
  if (!answer) {
    task.put(signIn.appleDataRetrieved(appleData, idpToken))
    return openSignUp()
  }
  await task.wait(services.tokenStore.setToken(answer.loginData))
  await enter(task, services)
}

export const signInWatcher: AppWatcher = ({ latest }, services) => {
  const { client } = services

  /** The session outlives the app; who is signed in is read from it at every start, without a request. */
  latest(restoreToken, async task => {
    const session = await task.wait(services.tokenStore.getToken())
    if (session?.scope !== 'user') return
    task.put(fetchMyListings())
    task.put(authSucceeded())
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
