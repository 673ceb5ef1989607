import { showAlert } from '../../device/alert'
import { t } from '../../i18n/t.ts'

/** Where the page has no place that could say it. */
export const tellFailure = () => showAlert({ title: t('screen:form:Error'), buttons: [{ text: t('screen:form:Ok') }] })
