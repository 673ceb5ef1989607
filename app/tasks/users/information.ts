/*
 * Loads the terms of service and the privacy policy from the CMS into the store, each with its own
 * success and failure action, so that one can fail without the other.
 */
import { fetchCmsPage } from '../../api/cms.ts'
import { storableError } from '../../domain/errors.ts'
import { fetchPrivacyPolicy, privacyPolicyFailed, privacyPolicyLoaded } from '../../store/users/privacyPolicy.ts'
import {
  fetchTermsOfServices,
  termsOfServicesFailed,
  termsOfServicesLoaded,
} from '../../store/users/termsOfServices.ts'
import type { AppWatcher } from '../watcher.ts'

const read = async (slug: 'terms' | 'privacy') => {
  // A page that is not found gives an empty title and content and counts as loaded; only a thrown
  // error leads to the failure action.
  const { title = '', content = '' } = (await fetchCmsPage(slug)) ?? {}
  return { title, content }
}

export const informationWatcher: AppWatcher = ({ lasting: { latest } }) => {
  latest(
    fetchTermsOfServices,
    async task => task.put(termsOfServicesLoaded(await task.wait(read('terms')))),
    error => termsOfServicesFailed(storableError(error)),
  )
  latest(
    fetchPrivacyPolicy,
    async task => task.put(privacyPolicyLoaded(await task.wait(read('privacy')))),
    error => privacyPolicyFailed(storableError(error)),
  )
}
