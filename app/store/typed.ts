import type { Entered } from '../domain/formValues.ts'
import { action } from './actions.ts'
import { reducer } from './reducer.ts'
import type { RootState } from './root.ts'
import { deleteToken } from './session.ts'
import { type FormRoute, keyOf } from './submissions.ts'

/** By the id of the person, then by form. */
type Typed = Readonly<Record<string, Readonly<Record<string, Entered | undefined>> | undefined>>

/** Without `entered`, the form begins anew the next time. */
export const formTyped = action('FORM_TYPED', (userId: string, into: FormRoute, entered?: Entered) => ({
  userId,
  into,
  entered,
}))
/** As an earlier run of the app left it. */
export const typedRestored = action('FORMS_RESTORED', (left: Typed) => ({ left }))
/** Whatever an earlier run had left is there. */
export const typedRead = action('FORMS_READ')

/** What people have typed into forms, until it is taken: it waits for them, whoever signs in meanwhile. */
export const typed = reducer<Typed>({}, ({ on }) => [
  on(formTyped, (all, { userId, into, entered }) => ({ [userId]: { ...all[userId], [keyOf(into)]: entered } })),
  on(typedRestored, (all, { left }) =>
    Object.fromEntries(Object.entries(left).map(([userId, forms]) => [userId, { ...forms, ...all[userId] }])),
  ),
  on(deleteToken, (_, { isSessionLost, userId }) => (isSessionLost ? {} : { [userId]: undefined })),
])

/** What whoever is signed in has left in a form. */
export const selectTyped =
  (form: FormRoute) =>
  ({ typed, entities }: RootState) =>
    typed[entities.myUser.id ?? '']?.[keyOf(form)]

/** The forms of a screen that whoever is signed in has left something in. */
export const selectLeftForms =
  (screen: FormRoute[0]) =>
  ({ typed, entities }: RootState) =>
    Object.entries(typed[entities.myUser.id ?? ''] ?? {}).flatMap(([key, entered]) => {
      const form = JSON.parse(key) as FormRoute
      return entered && form[0] === screen ? [{ form, entered }] : []
    })
