import { connect } from 'react-redux'
import { fetchPrivacyPolicy } from '../../store/privacyPolicy.ts'
import type { RootState } from '../../store/root.ts'
import { TextPage } from './TextPage.tsx'

export const PrivacyPolicyScreenContainer = connect((state: RootState) => state.PrivacyPolicyScreen, {
  fetchPage: fetchPrivacyPolicy,
})(TextPage)
