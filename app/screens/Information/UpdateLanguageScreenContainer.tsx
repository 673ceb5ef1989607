import { connect } from 'react-redux'
import { updateLang } from '../../store/app.ts'
import type { RootState } from '../../store/root.ts'
import { UpdateLanguagePage } from './UpdateLanguagePage.tsx'

export const UpdateLanguageScreenContainer = connect(
  ({ App: { lang, isLoading } }: RootState) => ({ lang, isLoading }),
  { updateLang },
)(UpdateLanguagePage)
