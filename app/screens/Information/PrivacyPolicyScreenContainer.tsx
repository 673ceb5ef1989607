import { connect } from 'react-redux'
import type { RootState } from '../../store/root.ts'
import { fetchPrivacyPolicy } from '../../store/users/privacyPolicy.ts'
import { TextPage } from './TextPage.tsx'

export const PrivacyPolicyScreenContainer = connect((state: RootState) => state.PrivacyPolicyScreen, {
  fetchPage: fetchPrivacyPolicy,
})(TextPage)
