import { connect } from 'react-redux'
import type { RootState } from '../../store/root.ts'
import { fetchTermsOfServices } from '../../store/users/termsOfServices.ts'
import { TextPage } from './TextPage.tsx'

export const TermsOfServicesScreenContainer = connect((state: RootState) => state.TermsOfServicesScreen, {
  fetchPage: fetchTermsOfServices,
})(TextPage)
